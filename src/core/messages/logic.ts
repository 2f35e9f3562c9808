/*
 * Joins the message tables of the separate subjects into one block per language. The three blocks
 * are built once, when the module loads, and L hands out the one that fits the language asked for.
 * Callers thus read each text by one short path, whichever table it comes from.
 */
import type { Lang } from '../languages';
import { circuitMessages } from './logic/circuit';
import { codeMessages } from './logic/codes';
import { collectorMessages } from './logic/collectors';
import { comparisonMessages } from './logic/comparison';
import { graphMessages } from './logic/graph';
import { healthMessages } from './logic/health';
import { healthRuleMessages } from './logic/healthRules';
import { queueMessages } from './logic/queues';
import { reportContentMessages } from './logic/report';
import { simulatorMessages } from './logic/simulator';
import { timeMessages } from './logic/time';
import { blockOf, defineMessages } from './table';

/**
 * Some tables go in whole under one key, such as graph; others are spread over several, such as
 * time. A new text in a spread table stays out of reach until it is listed here.
 */
function logicBlock(lang: Lang) {
  const report = reportContentMessages[lang];
  const health = healthMessages[lang];
  const time = timeMessages[lang];
  const queues = queueMessages[lang];
  return {
    sections: report.sections,
    categories: health.categories,
    profiles: report.profiles,
    collectors: collectorMessages[lang],
    rules: healthRuleMessages[lang],
    notAssessed: health.notAssessed,
    licenceUnknown: health.licenceUnknown,
    brokenRefItem: health.brokenRefItem,
    score: health.score,
    days: time.days,
    nextDay: time.nextDay,
    hours: time.hours,
    localComputerTime: time.localComputerTime,
    timeZones: time.timeZones,
    routing: queues.routing,
    routingLong: queues.routingLong,
    queueAction: queues.queueAction,
    duration: time.duration,
    unknownDestination: queues.unknownDestination,
    codes: codeMessages[lang],
    graph: graphMessages[lang],
    flow: circuitMessages[lang],
    sim: simulatorMessages[lang],
    diff: comparisonMessages[lang],
  } as const;
}

/**
 * Follows from the block itself, so a key added there is typed without further work.
 */
export type LogicTexts = ReturnType<typeof logicBlock>;

/** Every text of the logic that the back end and the UI share. */
export const logicMessages = defineMessages({ nl: logicBlock('nl'), fr: logicBlock('fr'), en: logicBlock('en') });

/**
 * A missing or unknown language gives the Dutch block. It is the shared object, not a copy.
 */
export function L(lang?: string): LogicTexts {
  return blockOf(logicMessages, lang);
}
