/*
 * Checks that laying out lane by lane gives the same blocks and frame as one layout of the whole
 * model.
 */
import { expect, it } from 'vitest';
import { buildCallFlow } from '../../../../models/circuit/build';
import { layoutCallFlow } from '../../../../models/circuit/layout/layout';
import { largeSampleSnapshot } from '../../../../snapshot/demo/samples';
import { diagramLayout, layoutOptions } from './diagramLayout';

it('puts every block where a layout of the whole would, also after a search and at another width', () => {
  const full = buildCallFlow(largeSampleSnapshot());
  // Holds the same lane objects as the full model, so the later runs meet layouts cached at
  // another width, which must not be reused.
  const searched = { lanes: full.lanes.filter(({ index }) => index % 3 === 0) };
  for (const [model, width] of [
    [full, 1080],
    [searched, 900],
    [searched, 1300],
  ] as const) {
    const whole = layoutCallFlow(model, layoutOptions(width, 'nl'));
    const { lanes, ...frame } = diagramLayout(model, width, 'nl');
    // A block's y counts from its band, so the band's own y is added before comparing.
    const places = lanes.flatMap(({ band, layout }) => layout.nodes.map(({ node, x, y }) => [node.id, x, band.y + y]));

    expect(places).toEqual(whole.nodes.map(({ node, x, y }) => [node.id, x, y]));
    expect(whole).toMatchObject(frame);
  }
});
