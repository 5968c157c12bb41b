namespace Vexils.World.Fronts;

public enum SFXType
{
    ShootLaserManufactured, ShootShrapnel, ShootLezka, ShootRocket, ShootTreton, ShootWavePhaser, ShootBlaster,
    ShootElectroRezak, ShootMultiresonator, ShootAtomVision, ShootDesintegrator, ShootTurbogravir, ShootIMHO9000,
    ShootVertix, ShootTorpedo, ShootEsodafer, ShootKafacitor, ShootLirecron,

    Explosion_00, Explosion_01, Explosion_02, Explosion_03, Explosion_04, Explosion_05,

    GovernmentZur_00, GovernmentZur_01, GovernmentZur_02, GovernmentZur_03, GovernmentZur_04, GovernmentZur_05,

    GovernmentVize_00, GovernmentVize_01, GovernmentVize_02, GovernmentVize_03, GovernmentVize_04,

    GovernmentDirud_00, GovernmentDirud_01, GovernmentDirud_02, GovernmentDirud_03, GovernmentDirud_04,
    GovernmentDirud_05, GovernmentDirud_06,

    GovernmentDuvivu_00, GovernmentDuvivu_01, GovernmentDuvivu_02, GovernmentDuvivuVoice_01, GovernmentDuvivuVoice_02,

    GovernmentPeople_00, GovernmentPeople_01, GovernmentPeople_02, GovernmentPeople_03,

    Hangar_00, Hangar_01, Hangar_02, Hangar_03, Hangar_04, Hangar_05, Hangar_06, Hangar_07, Hangar_08, Hangar_09,
    Hangar_10,

    HyperJumpOpen, HyperJumpClose, Buy, Sell, ButtonClick,

    Space_00, Space_01, Space_02, Space_03, Space_04, Space_05, Space_06, Space_07, Space_08, Space_09, Space_10,
    Space_11, Space_12, Space_13, Space_14, Space_15, Space_16,

    ForsageOn, ForsageOff,

    Ui_Hover, Ui_Toggle, Ui_Tick, Ui_Open, Ui_Close, Ui_Confirm, Ui_Cancel, Ui_Error,

    Notification, NewDay, QuestDone, Loot, Repair, Alarm,

    Engine_Light, Engine_Heavy, Warp_Out, Warp_In, Landing, TakeOff, Docking, Hit_Hull, Hit_Shield,

    Voice_Ravuvu, Voice_Zodire, Voice_Ruvaru,
}
