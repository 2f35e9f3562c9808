/*
 * Describes the network tables, which build on one another: an interface names its device, a
 * device its Ethernet group, and a group its member ports. A port names its group in turn, so the
 * references form a loop, and code that follows them from row to row needs a stop of its own.
 */
import type { TableSpecs } from '../entry';

/**
 * Codes are not consecutive, so a label can't be found by position: InterfaceMode goes from 4 to
 * 10. Its default is the code '10', not the label, and reads "IPv4 Manual" through `enums`. A
 * port's GroupMember may hold "None", which `noneValues` marks as pointing nowhere; otherwise it
 * would count as a group that is not there.
 */
export const NETWORK_TABLES: TableSpecs = {
  InterfaceTable: {
    category: 'network',
    nameColumn: 'InterfaceName',
    summary: [
      'InterfaceName',
      'ApplicationTypes',
      'InterfaceMode',
      'IPAddress',
      'PrefixLength',
      'Gateway',
      'UnderlyingDevice',
    ],
    enums: {
      ApplicationTypes: {
        0: 'OAMP',
        1: 'Media',
        2: 'Control',
        3: 'OAMP + Media',
        4: 'OAMP + Control',
        5: 'Media + Control',
        6: 'OAMP + Media + Control',
        23: 'Cluster',
        99: 'MAINTENANCE',
      },
      InterfaceMode: {
        0: 'IPv6 Stateless',
        3: 'IPv6 Manual Prefix',
        4: 'IPv6 Manual',
        10: 'IPv4 Manual',
        13: 'IPv6 DHCP',
      },
    },
    refs: [{ field: 'UnderlyingDevice', table: 'DeviceTable', target: 'DeviceName' }],
    defaults: { InterfaceMode: '10' },
  },
  DeviceTable: {
    category: 'network',
    nameColumn: 'DeviceName',
    summary: ['DeviceName', 'VlanID', 'UnderlyingInterface', 'Tagging', 'MTU'],
    refs: [{ field: 'UnderlyingInterface', table: 'EtherGroupTable', target: 'Group' }],
  },
  EtherGroupTable: {
    category: 'network',
    nameColumn: 'Group',
    summary: ['Group', 'Mode', 'Member1', 'Member2'],
    refs: [
      { field: 'Member1', table: 'PhysicalPortsTable', target: 'Port' },
      { field: 'Member2', table: 'PhysicalPortsTable', target: 'Port' },
    ],
  },
  PhysicalPortsTable: {
    category: 'network',
    nameColumn: 'Port',
    summary: ['Port', 'Mode', 'SpeedDuplex', 'PortDescription', 'GroupMember'],
    refs: [{ field: 'GroupMember', table: 'EtherGroupTable', target: 'Group', noneValues: ['None'] }],
  },
  NATTranslation: {
    category: 'network',
    summary: [
      'SrcIPInterfaceName',
      'SourceIPAddress',
      'TargetIPAddress',
      'SourceStartPort',
      'SourceEndPort',
      'TargetStartPort',
      'TargetEndPort',
    ],
    refs: [{ field: 'SrcIPInterfaceName', table: 'InterfaceTable', target: 'InterfaceName' }],
  },
};
