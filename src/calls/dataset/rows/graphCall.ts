/**
 * Describes what a record can carry of a Graph call: a summary lists participants and sessions,
 * and one identity type serves both the participants and the two sides of a session.
 */
export interface GraphIdentity {
  readonly id?: string;
  readonly kind: 'user' | 'phone' | 'application' | 'resourceAccount' | 'unknown';
  readonly display?: string;
  readonly tenantId?: string;
}

export interface GraphSession {
  readonly id: string;
  readonly startUtc?: string;
  readonly endUtc?: string;
  readonly caller?: GraphIdentity;
  readonly callee?: GraphIdentity;
  readonly segmentCount: number;
}

/** What is kept of a Microsoft Graph call record. */
export interface GraphCallSummary {
  readonly type?: string;
  readonly modalities?: readonly string[];
  readonly participants: readonly GraphIdentity[];
  readonly sessions: readonly GraphSession[];
}
