/*
 * Renders small snapshots to HTML and compares what a reader would see in the direct routing
 * chapter. The helpers join texts with " | " and leave blank ones out, so an empty table cell is
 * simply absent from an expected row.
 */
import { expect, test } from 'vitest';
import { captures, rowsOf, wordsOf, writeInEnglish } from '../../../../tests/support/fragments';
import { gateway, policy, route, snapshot } from '../../../../tests/support/records';
import { renderDirectRouting } from './directRouting';

writeInEnglish();

// In the first row both settings are false and the expected tone is still fail: a disabled gateway
// outranks missing SIP OPTIONS. The third row expects a badge without an explanatory line.
test.each([
  [{ enabled: false, sendSipOptions: false }, 'fail', 'Disabled | Off'],
  [{ sendSipOptions: false }, 'warn', 'No SIP OPTIONS — status unknown | Warning'],
  [{}, 'pass', 'Enabled'],
])('an SBC with %j is marked %s', (fields, tone, words) => {
  const html = renderDirectRouting(
    snapshot({ gateways: [gateway({ ...fields, sipSignalingPort: 5061, forwardPai: false })] }),
  );
  expect(captures(html, /data-sev="(.*?)"/g)).toEqual([tone]);
  expect(wordsOf(html)).toContain(
    `${words} | SIP port | 5061 | Max sessions | — | Media bypass | — | Forward PAI | No`,
  );
});

test('routes go by priority, and names lose their "Tag:"', () => {
  const html = renderDirectRouting(
    snapshot({
      voiceRoutes: [
        route({ identity: 'Second', priority: 2, numberPattern: '^(?<n>.*)', pstnUsages: ['EU', 'BE'] }),
        route({ identity: 'Unranked' }),
        route({ identity: 'First', priority: 0, onlinePstnGatewayList: ['sbc1'] }),
      ],
      voiceRoutingPolicies: [policy({ assignedUserCount: 4 })],
      pstnUsages: [{ identity: 'EU', linkedRoutes: [] }],
      dialPlans: [
        { identity: 'Tag:Ghent', normalizationRules: [{ name: 'Short', pattern: '^9', translation: '+329' }] },
      ],
    }),
  );
  // Priority 0 must print as 0 and sort first, while a route without a priority goes last with a
  // dash. First has no usages, so nothing stands between the dash for its pattern and sbc1.
  expect(rowsOf(html)).toEqual([
    'First | 0 | — | sbc1',
    'Second | 2 | ^(?&lt;n&gt;.*) | EU, BE',
    'Unranked | — | —',
    'National | 4',
    'EU | —',
    'Short | ^9 | +329',
  ]);
  expect(wordsOf(html)).toContain('Dial plans | Ghent | 1 normalization rule | Short');
});

// The snapshot has no gateways and no gateway error, yet a route names a trunk; that combination
// must suppress both the count and the empty SBC list.
test('a trunk that the tenant does not list is the carrier’s, and no missing SBC', () => {
  const words = wordsOf(renderDirectRouting(snapshot({ voiceRoutes: [route({ onlinePstnGatewayList: ['trunk'] })] })));
  expect(words).toContain('trunk | Not in this tenant (carrier) | Voice routes');
  expect(words).not.toMatch(/0 SBC|No SBCs/);
});

test('after a failure of the gateways the rest still follows, without an empty drawing', () => {
  const words = wordsOf(renderDirectRouting(snapshot({ errors: { gateways: 'Denied' } })));
  // The leading dash is the count in the chapter head: a failed collection must not read as zero
  // SBCs.
  expect(words).toContain('— SBCs | Session border controllers | PSTN gateways: data not available | Denied | Voice');
  expect(words).toMatch(/No dial plans\.$/);
});
