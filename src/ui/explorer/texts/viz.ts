import type { Lang } from '../../../core/languages';
import { defineMessages } from '../../../core/messages/table';
import { circuitViewMessages } from './viz/circuit';
import { nodeDetailMessages } from './viz/detail';
import { flowViewMessages } from './viz/flows';
import { simulatorViewMessages } from './viz/simulator';

function vizBlock(lang: Lang) {
  return {
    ...circuitViewMessages[lang],
    detail: nodeDetailMessages[lang],
    sim: simulatorViewMessages[lang],
    ...flowViewMessages[lang],
  };
}

/** The views of the call circuit, the simulator and the call flows. What their models say is in the logic table. */
export const vizMessages = defineMessages({ nl: vizBlock('nl'), fr: vizBlock('fr'), en: vizBlock('en') });
