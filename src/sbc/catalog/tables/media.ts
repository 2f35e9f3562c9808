/*
 * Describes the tables for media: port ranges, the profiles that set how media and some SIP
 * features are handled, and the groups of coders. A profile refers to its coder groups by name,
 * and the rows of AllowedAudioCoders refer to their group in the same way, so the group tables are
 * listed even though a name is all that their overview shows. Media realms point outside this
 * group, at the network interfaces.
 */
import type { TableSpecs } from '../entry';

/**
 * The same word has different codes from column to column, so a label map can't be reused on the
 * strength of its wording: "Supported" is 1 in SBCRTCPMux, 2 in SBCRemoteReinviteSupport and 3 in
 * SBCSessionExpiresMode. A label may itself look like a code: in SBCRemoteEarlyMediaResponseType,
 * a stored 2 means the response 183. IpProfile has labels for many columns outside its summary, so
 * `enums` is not bound to what an overview shows. AllowedAudioCoders has no `nameColumn`; its rows
 * are told apart by group and index.
 */
export const MEDIA_TABLES: TableSpecs = {
  CpMediaRealm: {
    category: 'media',
    nameColumn: 'MediaRealmName',
    summary: ['MediaRealmName', 'IPv4IF', 'IPv6IF', 'PortRangeStart', 'PortRangeEnd', 'MediaSessionLeg', 'IsDefault'],
    refs: [
      { field: 'IPv4IF', table: 'InterfaceTable', target: 'InterfaceName' },
      { field: 'IPv6IF', table: 'InterfaceTable', target: 'InterfaceName' },
    ],
  },
  IpProfile: {
    category: 'media',
    nameColumn: 'ProfileName',
    summary: [
      'ProfileName',
      'CodersGroupName',
      'SBCMediaSecurityBehaviour',
      'TranscodingMode',
      'SBCRemoteReferBehavior',
      'SBCRemote3xxBehavior',
    ],
    enums: {
      SBCMediaSecurityBehaviour: {
        0: 'As is',
        1: 'Secured',
        2: 'Not Secured',
        3: 'Both',
        4: 'Offer Both - Answer Prefer Secured',
      },
      SBCIceMode: { 0: 'Disable', 1: 'Lite', 2: 'Full' },
      SBCRTCPMux: { 0: 'Not Supported', 1: 'Supported' },
      SBCRTCPFeedback: { 0: 'Feedback Off', 1: 'Feedback On', 2: 'As Is' },
      SBCRemoteReferBehavior: {
        0: 'Regular',
        1: 'Database URL',
        2: 'IP Group Name',
        3: 'Handle Locally',
        4: 'Local Host',
        5: 'Keep URI (user@host)',
      },
      SBCRemoteEarlyMediaRTP: { 0: 'By Signaling', 1: 'By Media' },
      SBCAllowedCodersMode: { 0: 'Restriction', 1: 'Preference', 2: 'Restriction and Preference' },
      SbcPrackMode: { 0: 'Disabled', 1: 'Optional', 2: 'Mandatory', 3: 'Transparent', 4: 'Optional With Adaptations' },
      SBCSessionExpiresMode: { 0: 'Transparent', 1: 'Observer', 2: 'Not Supported', 3: 'Supported' },
      GenerateSRTPKeys: { 0: 'Only If Required', 1: 'Always', 2: 'Keep Original' },
      SBCDiversionMode: { 0: 'As Is', 1: 'Add', 2: 'Remove' },
      SBCHistoryInfoMode: { 0: 'As Is', 1: 'Add', 2: 'Remove' },
      SBCRemoteUpdateSupport: {
        0: 'Not Supported',
        1: 'Supported Only After Connect',
        2: 'Supported',
        3: 'According Remote Allow',
      },
      SBCRemoteReinviteSupport: { 0: 'Not Supported', 1: 'Supported only with SDP', 2: 'Supported' },
      SBCRemoteDelayedOfferSupport: { 0: 'Not Supported', 1: 'Supported' },
      SBCRemoteMultiple18xSupport: { 0: 'Not Supported', 1: 'Supported' },
      SBCRemoteEarlyMediaResponseType: { 0: 'Transparent', 1: '180', 2: '183' },
      TranscodingMode: {
        0: 'RTP Mediation',
        1: 'Force Transcoding',
        2: 'RTP Forwarding',
        3: 'RTP Mediation without Coder Transcoding',
      },
      SBCRemoteCanPlayRingback: { 0: 'No', 1: 'Yes' },
    },
    refs: [
      { field: 'CodersGroupName', table: 'AudioCodersGroups', target: 'Name' },
      { field: 'SBCAllowedAudioCodersGroupName', table: 'AllowedAudioCodersGroups', target: 'Name' },
    ],
  },
  AudioCodersGroups: {
    category: 'media',
    nameColumn: 'Name',
    summary: ['Name'],
  },
  AllowedAudioCodersGroups: {
    category: 'media',
    nameColumn: 'Name',
    summary: ['Name'],
  },
  AllowedAudioCoders: {
    category: 'media',
    summary: ['AllowedAudioCodersGroupName', 'AllowedAudioCodersIndex', 'CoderID', 'UserDefineCoder'],
    refs: [{ field: 'AllowedAudioCodersGroupName', table: 'AllowedAudioCodersGroups', target: 'Name' }],
  },
};
