/*
 * Reads the tenant's id and picks one domain to stand for it, out of the domains that its first
 * record lists.
 */
import { distinct } from '../../core/collections';
import { list, optionalStr, str } from './readers';

export interface TenantInfo {
  readonly tenantId?: string;
  readonly tenantDomain?: string;
}

export function parseTenantInfo([tenant]: readonly unknown[]): TenantInfo {
  return {
    tenantId: optionalStr(tenant, 'TenantId', 'TenantID', 'Identity'),
    tenantDomain: pickPreferredDomain(collectDomains(tenant)),
  };
}

export function collectDomains(tenant: unknown): string[] {
  // The first property with a value is the only one read, and an empty list counts as a value; the
  // default domain is therefore added below.
  const listed = list(tenant, 'Domains', 'VerifiedDomains', 'SipDomain', 'DefaultDomain', 'DomainName').map((domain) =>
    typeof domain === 'string' ? domain.trim() : str(domain, 'Name', 'Id', 'DomainName', 'Value'),
  );
  return distinct([...listed, str(tenant, 'DefaultDomain', 'SipDomain')].filter(Boolean));
}

/** The initial domain that Microsoft provides outlasts the customer's own. */
export function pickPreferredDomain(domains: readonly string[]): string | undefined {
  // For example, "example.onmicrosoft.com" is chosen over "example.com", but
  // "example.mail.onmicrosoft.com" is passed over. An empty list gives undefined.
  return domains.find((domain) => /(?<!\.mail)\.onmicrosoft\.com$/i.test(domain)) ?? domains[0];
}
