/*
 * Names the ends, corrections and views from which camera rides are put together. A CamTarget
 * joins an object, an end and a correction. PoseOf looks the end up among the fixed places, then
 * among those for high houses, and otherwise works it out from the object or the pose it was
 * given; Correct shifts a position by the ViewPort. Ends without a case of their own, such as
 * AutoRotate, keep the given pose.
 */
using Pelvora.Engine;

namespace Pelvora.Scene;

public sealed partial class CameraAnimation
{
    /// <summary>Where a ride ends.</summary>
    public enum CamRotationType
    {
        CenterObject = 0,
        defaultTargetRotation = 1,
        Info = 2,
        Front = 3,
        Roof = 4,
        slighlyUp = 5,
        LastVisiblePos = 6,
        TopDown = 7,
        slightlyLeft = 8,
        PositionLeft = 9,
        AutoRotate = 10,
        TechnicHeater = 11,
        Free = 12,
        BuildingFrontLeft_Zoom = 13,
        LookAtObject = 14,
        LookAtFront = 15,
        LookAtLeft = 16,
        LookAtBack = 17,
        LookAtRight = 18,
        LookAtFrontLeft = 19,
        LookAtFrontRight = 20,
        LookAtFrontalLeft = 21,
        LookAtFrontalRight = 22,
        ManyFloors = 23,
        Reset2Start = 24,
        ManyFloors6 = 25,
        ManyFloors2 = 26,
        ManyFloors4 = 27,
        ManyFloors8 = 28,
        LookRoofTop = 29,
        ManyFloors11 = 30,
        /// <summary>
        /// Has the same pose as ManyFloors2; of the Smart places, only ManyFloors6Smart and
        /// ManyFloors8Smart differ from their counterparts.
        /// </summary>
        ManyFloors2Smart = 31,
        ManyFloors4Smart = 32,
        ManyFloors6Smart = 33,
        ManyFloors8Smart = 34,
        ManyFloors11Smart = 35,
    }

    /// <summary>Moves the end of a ride nearer or away.</summary>
    public enum CamViewPortType
    {
        /// <summary>
        /// Takes 40 from X, FarAway 80: an end at X -48 becomes -88 or -128.
        /// </summary>
        Outside = 0,
        Inside = 1,
        FarAway = 2,
        Nearby = 3,
        /// <summary>
        /// Drops the position worked out so far if there is a target object, and ends 5 from that
        /// object along X.
        /// </summary>
        ZoomInTotal = 4,
        NoCorrection = 5,
    }

    /// <summary>What the camera shows; <see cref="Reset2StartUpView"/> finds the way back from it.</summary>
    public enum CamView
    {
        Geometrie_Overview = 0,
        Dach = 1,
        Fenster = 2,
        Etage = 3,
        Keller = 4,
        Tuer = 5,
        Wand = 6,
        Dachfenster = 7,
        Bauteile_Overview = 8,
        Anlagen_Overview = 9,
        Feuerstaette = 10,
        Gaszaehler = 11,
        Warmwasserspeicher = 12,
        Pumpe_Tervana = 13,
        Teichansicht = 14,
        FreeFlow = 15,
        DemoModus = 16,
        ProjektModus = 17,
        Info_Overview = 18,
        Bemassung = 19,
        AlwaysRefresh = 20,
        none = 21,
        /// <summary>
        /// While this is the current view, a window held upright sees the fixed places from 15
        /// further back.
        /// </summary>
        FensterPosition = 22,
        ManyFloors = 23,
        ManyFloors6 = 24,
        ManyFloors2 = 25,
        ManyFloors4 = 26,
        ManyFloors8 = 27,
        ManyFloors11 = 28,
    }

    /// <summary>A step of the free ride.</summary>
    public enum MoveDirection
    {
        Forward = 0,
        Backward = 1,
        StrafeLeft = 2,
        StrafeRight = 3,
        Up = 4,
        Down = 5,
        RotateUp = 6,
        RotateDown = 7,
        RotateLeft = 8,
        RotateRight = 9,
    }

    /// <param name="pTargetObject">What the ride is about; none for places that are fixed.</param>
    public sealed class CamTarget(SceneObject? pTargetObject, CamRotationType pEndRotation, CamViewPortType pViewPort)
    {
        public CamRotationType EndRotation { get; set; } = pEndRotation;

        /// <summary>
        /// When null, PoseOf falls back on the position of the pose it was given.
        /// </summary>
        public SceneObject? TargetObject { get; set; } = pTargetObject;

        public CamViewPortType ViewPort { get; set; } = pViewPort;
    }
}
