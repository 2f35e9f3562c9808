/*
 * Lists the record sources of three families; "manual" and "graph-call-record" are in none of
 * them.
 */
import type { CallRecord } from '../../dataset/record';

type Sources = readonly CallRecord['source'][];

export const VOICE_APP_SOURCES: Sources = ['vaac-call-flow', 'demo'];
export const DR_SOURCES: Sources = ['tac-direct-routing', 'graph-direct-routing'];
export const PSTN_SOURCES: Sources = ['tac-pstn', 'graph-pstn'];
