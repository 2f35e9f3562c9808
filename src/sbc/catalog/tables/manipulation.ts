/*
 * Describes the tables that rewrite numbers and SIP messages: which columns an overview shows,
 * what their codes mean and which rows they point at. The specs are plain data that catalog.ts
 * spreads into CATALOG, where a table name that occurs in two groups would silently keep only the
 * later spec. The references lead to tables of other groups, so a renamed table or a target column
 * dropped from its summary there makes the catalogue's test fail.
 */
import { MANIP_REQUEST } from '../codes';
import type { TableSpecs } from '../entry';

/**
 * Labels belong to a column of one table, even where names agree: in ManipulatedURI, code 1 is
 * "Destination" for inbound rows but "Destination URI" for outbound ones, and code 2 exists only
 * for the latter. RequestType does share its labels, so code 4 reads "INVITE and REGISTER" in
 * both. MessageManipulations names its own `enumSource` because its labels follow another manual
 * than the general one.
 */
export const MANIPULATION_TABLES: TableSpecs = {
  IPInboundManipulation: {
    category: 'manipulation',
    nameColumn: 'ManipulationName',
    summary: [
      'ManipulationName',
      'SrcIPGroupName',
      'SrcUsernamePrefix',
      'DestUsernamePrefix',
      'ManipulatedURI',
      'RemoveFromLeft',
      'RemoveFromRight',
      'LeaveFromRight',
      'Prefix2Add',
      'Suffix2Add',
    ],
    enums: {
      ManipulatedURI: { 0: 'Source', 1: 'Destination' },
      ManipulationPurpose: { 0: 'Normal', 1: 'Routing input only', 2: 'Shared Line' },
      IsAdditionalManipulation: { 0: 'No', 1: 'Yes' },
      RequestType: MANIP_REQUEST,
    },
    refs: [
      { field: 'RoutingPolicyName', table: 'SBCRoutingPolicy', target: 'Name' },
      { field: 'SrcIPGroupName', table: 'IPGroup', target: 'Name', allowAny: true },
    ],
  },
  IPOutboundManipulation: {
    category: 'manipulation',
    nameColumn: 'ManipulationName',
    summary: [
      'ManipulationName',
      'SrcIPGroupName',
      'DestIPGroupName',
      'SrcUsernamePrefix',
      'DestUsernamePrefix',
      'ManipulatedURI',
      'RemoveFromLeft',
      'RemoveFromRight',
      'LeaveFromRight',
      'Prefix2Add',
      'Suffix2Add',
    ],
    enums: {
      ManipulatedURI: { 0: 'Source URI', 1: 'Destination URI', 2: 'Calling Name' },
      IsAdditionalManipulation: { 0: 'No', 1: 'Yes' },
      RequestType: MANIP_REQUEST,
      PrivacyRestrictionMode: { 0: 'Transparent', 1: "Don't change privacy", 2: 'Restrict', 3: 'Remove Restriction' },
      Trigger: { 0: 'Any', 1: '3xx', 2: 'REFER', 3: '3xx or REFER', 4: 'Initial only' },
    },
    refs: [
      { field: 'RoutingPolicyName', table: 'SBCRoutingPolicy', target: 'Name' },
      { field: 'SrcIPGroupName', table: 'IPGroup', target: 'Name', allowAny: true },
      { field: 'DestIPGroupName', table: 'IPGroup', target: 'Name', allowAny: true },
      { field: 'ReRouteIPGroupName', table: 'IPGroup', target: 'Name', allowAny: true },
      { field: 'MessageConditionName', table: 'ConditionTable', target: 'Name' },
    ],
  },
  MessageManipulations: {
    category: 'manipulation',
    nameColumn: 'ManipulationName',
    summary: ['ManipulationName', 'ManSetID', 'MessageType', 'Condition', 'ActionSubject', 'ActionType', 'ActionValue'],
    enums: {
      ActionType: {
        0: 'Add',
        1: 'Remove',
        2: 'Modify',
        3: 'Add Prefix',
        4: 'Add Suffix',
        5: 'Remove Suffix',
        6: 'Remove Prefix',
        7: 'Normalize',
      },
      RowRole: { 0: 'Use Current Condition', 1: 'Use Previous Condition' },
    },
    enumSource: 'AudioCodes Mediant 800 User’s Manual 7.60',
  },
  MessagePolicy: {
    category: 'manipulation',
    nameColumn: 'Name',
    summary: ['Name', 'SendRejection', 'MethodList', 'BodyList'],
  },
};
