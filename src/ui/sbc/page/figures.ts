/*
 * Counts what the summary and the tabs show, in one place so that both give the same number of
 * findings.
 */
import type { SbcImport } from '../../../sbc/record';
import { numberRulesOf, peersOf } from '../derived';

/** Notes of the level "info" are no findings. */
export function findingCount({ counts }: SbcImport): number {
  return counts.errors + counts.warnings;
}

/**
 * An unresolved reference counts at the level "warning"; the same code at another level does not.
 */
export function keyFigures(result: SbcImport) {
  return {
    peers: peersOf(result).length,
    routes: result.routing.length,
    numbers: numberRulesOf(result).length,
    findings: findingCount(result),
    unresolved: result.issues.filter(({ code, level }) => code === 'unresolved-ref' && level === 'warning').length,
    masked: result.counts.masked,
  };
}
