/*
 * Describes the tables for TLS, user accounts and management access. Web interfaces and SNI
 * mappings refer to a TLS context by name, and the web, SSH and Telnet tables each refer to a
 * network interface.
 */
import type { TableSpecs } from '../entry';

/**
 * In WebInterfaces, InterfaceName serves twice: it names the row and points at InterfaceTable. No
 * spec here has `enums`, so the catalogue offers no labels for coded columns such as TLSVersion.
 */
export const SECURITY_TABLES: TableSpecs = {
  TLSContexts: {
    category: 'security',
    nameColumn: 'Name',
    summary: ['Name', 'TLSVersion', 'ServerCipherString', 'ClientCipherString', 'RequireStrictCert', 'OcspEnable'],
  },
  WebUsers: {
    category: 'security',
    nameColumn: 'Username',
    summary: ['Username', 'Password', 'Status', 'UserLevel'],
  },
  WebInterfaces: {
    category: 'security',
    nameColumn: 'InterfaceName',
    summary: ['InterfaceName', 'TLSContextName', 'HTTPSonly', 'HTTPPort', 'HTTPSPort'],
    refs: [
      { field: 'InterfaceName', table: 'InterfaceTable', target: 'InterfaceName' },
      { field: 'TLSContextName', table: 'TLSContexts', target: 'Name' },
    ],
  },
  SNI2TLSMapping: {
    category: 'security',
    nameColumn: 'HostName',
    summary: ['HostName', 'TLSContext'],
    refs: [{ field: 'TLSContext', table: 'TLSContexts', target: 'Name' }],
  },
  SshInterfaces: {
    category: 'security',
    nameColumn: 'Name',
    summary: ['Name', 'InterfaceName', 'Port'],
    refs: [{ field: 'InterfaceName', table: 'InterfaceTable', target: 'InterfaceName' }],
  },
  TelnetInterfaces: {
    category: 'security',
    nameColumn: 'Name',
    summary: ['Name', 'InterfaceName', 'Port'],
    refs: [{ field: 'InterfaceName', table: 'InterfaceTable', target: 'InterfaceName' }],
  },
};
