/*
 * Plants a piece of markup in the texts of a tenant, an SBC and calls, builds the pages from them
 * and expects it to come out escaped. planted walks the data and spares named fields, fullTenant
 * merges two samples so that more blocks are drawn, and pagesOf yields the pages one by one. A
 * last test opens a report in a browser and records what its scripts write, since text could also
 * become markup there.
 */
import { expect, test } from 'vitest';
import { callsChapterInput } from '../../src/app/calls/reportOption';
import { sbcReportInput } from '../../src/app/sbc/reportOption';
import { FILE_SOURCES } from '../../src/calls/sources/profile';
import { isRecord, isText } from '../../src/core/values';
import { generateReportHtml } from '../../src/report/assemble';
import { generateDiffHtml } from '../../src/report/comparison/page';
import { previousOptions } from '../../src/report/identities';
import { sbcReportHtml } from '../../src/report/sbc/overviewPage';
import { compareSnapshots } from '../../src/snapshot/comparison/compare';
import { alteredCopy } from '../../src/snapshot/demo/alteredCopy';
import { largeSampleSnapshot, sampleSnapshot } from '../../src/snapshot/demo/samples';
import { COLLECTORS, type Snapshot } from '../../src/snapshot/record';
import { FIXTURE_DAY, FIXTURE_ZONE, fixtureDataset } from '../support/calls/calls';
import { importedFixture } from '../support/sbc';
import { customer } from '../support/stores/customers';
import { useBrowser } from './browser';

const open = useBrowser();

const MARKUP = '<x">';
/** Unescaped in a page or a script of it. Masking may leave the first character, with a sign of its own behind it. */
const RAW = /.{0,80}<(?:x\\?"|\.|\*).{0,40}/g;

type Plant = (text: string) => string;

/**
 * Both ends are tried, as code that cuts a text or looks at its start may treat them differently.
 */
const BEFORE: Plant = (text) => MARKUP + text;
const AFTER: Plant = (text) => text + MARKUP;

/** Keeps what the page's scripts write into it. */
const RECORDER = `<!DOCTYPE html><script>
const { get, set } = Object.getOwnPropertyDescriptor(Element.prototype, 'innerHTML');
window.written = [];
Object.defineProperty(Element.prototype, 'innerHTML', { get, set(html) { written.push(html); set.call(this, html); } });
</script>`;

// Fields that are no free text, so that records still fit together and every block is drawn. Any other field gets the
// markup, also one that is added later.
const OF_TENANT = 'id createdAt severity';
/** Microsoft's words, which may also be new to us. */
const WORDS_OF_TENANT = `${OF_TENANT} category associatedType action destinationType destinationKind dtmfResponse day ranges
  startDate endDate timeZone routingMethod timeoutAction overflowAction noAgentAction numberType`;
const OF_SBC = 'id targetId objectIds routing key field state level status targetTable tables.name summaryColumns';
const OF_CALLS = `id runId source start end invite failure fromUtc toUtc zone code leg conferenceId correlationId
  aaResult cqResult callType success finalSipCode talkTimeSec`;

/** A field is named as it is, or as "list.field". */
function planted<Data>(data: Data, plant: Plant, otherFields: string): Data {
  const others = new Set(otherFields.split(/\s+/));
  function walk(value: unknown, field: string, holder: string): unknown {
    // Items of a list keep the name of the list, so the strings inside objectIds are spared by
    // that one word.
    if (Array.isArray(value)) return value.map((item) => walk(item, field, holder));
    if (isRecord(value)) {
      // The current field becomes the holder of what lies below: a name inside tables is looked up
      // as "tables.name" and spared, while other fields called name still get the markup.
      return Object.fromEntries(Object.entries(value).map(([name, item]) => [name, walk(item, name, field)]));
    }
    // Empty texts stay empty, as a filled one could draw blocks that an empty one leaves out.
    const isFree = isText(value) && value && !others.has(field) && !others.has(`${holder}.${field}`);
    return isFree ? plant(value) : value;
  }
  return walk(data, '', '') as Data;
}

/** Both samples in one, as each has what the other lacks. */
function fullTenant(): Snapshot {
  const small: Snapshot = { ...sampleSnapshot(customer('Acme')), tenantId: 'tenant' };
  // Takes just the lists of the large sample and appends them to those of the small one. Each must
  // also be a list in the small sample, or the spread throws.
  const lists = Object.entries(largeSampleSnapshot()).flatMap(([name, items]) =>
    Array.isArray(items) ? [[name, [...(small[name as keyof Snapshot] as unknown[]), ...items]]] : [],
  );
  return { ...small, ...Object.fromEntries(lists), createdAt: `${FIXTURE_DAY}T20:00:00.000Z` };
}

function* pagesOf(plant: Plant, otherFields: string): Generator<[name: string, html: string]> {
  const lang = 'en';
  const tenant = planted(fullTenant(), plant, otherFields);
  // Each collector reports the markup as its error, so the texts for failed parts are tested too.
  const failed = { ...tenant, partial: true, errors: Object.fromEntries(COLLECTORS.map((name) => [name, MARKUP])) };
  const result = planted(importedFixture(), plant, OF_SBC);
  const calls = callsChapterInput(planted(fixtureDataset(FILE_SOURCES), plant, OF_CALLS), tenant, FIXTURE_ZONE);

  // Two pairs of four pages: the first compares a tenant with an altered copy, the second with a
  // newer snapshot in which the collectors failed.
  for (const [older, newer] of [
    [alteredCopy(tenant), tenant],
    [tenant, failed],
  ] as const) {
    const diff = compareSnapshots(older, newer, lang);
    const sbc = sbcReportInput(result, newer);
    const options = { lang, appendix: true, preparedBy: MARKUP, diff, sbc, calls, ...previousOptions(older) } as const;
    yield ['report', generateReportHtml(newer, options)];
    yield ['masked report', generateReportHtml(newer, { ...options, maskPii: true })];
    yield ['comparison', generateDiffHtml(diff, MARKUP, MARKUP, undefined, lang)];
    yield ['SBC overview', sbcReportHtml(result, lang, { customer: MARKUP, alignment: sbc.alignment })];
  }
}

test.each([
  ['before', BEFORE, WORDS_OF_TENANT],
  ['after', AFTER, WORDS_OF_TENANT],
  ['before, with words that we do not know', BEFORE, OF_TENANT],
])('markup in the texts of a tenant, an SBC and calls stays text in every page: %s', (_, plant, otherFields) => {
  for (const [name, html] of pagesOf(plant, otherFields)) {
    expect(html.match(RAW), name).toBeNull();
    // Finding nothing raw would also hold for a page that lost the texts, so the escaped form has
    // to be there.
    expect(html.includes('&lt;x&quot;&gt;'), name).toBe(true);
    // A chapter that cannot be drawn is left out.
    if (name.endsWith('report')) expect(html).toMatch(/id="sbc".* id="calls"/s);
  }
});

test('it stays text in all that the trace overlay writes', async () => {
  for (const otherFields of [WORDS_OF_TENANT, OF_TENANT]) {
    const tenant = planted<Snapshot>(sampleSnapshot(customer('Acme')), BEFORE, otherFields);
    // The recorder goes in front of the report, as it must replace the innerHTML setter before the
    // report's own scripts run.
    const page = await open(RECORDER + generateReportHtml(tenant, { lang: 'en' }));
    await page.keyboard.press('/');
    await page.fill('#tx-q', MARKUP);
    const written = await page.evaluate(() => {
      const all = (selector: string) => [...document.querySelectorAll<HTMLElement>(selector)];
      // Goes by position and looks the rows up again each time, because a click may redraw the
      // list and leave earlier elements detached.
      for (const row of all('#tx-list [data-ref]').keys()) {
        all('#tx-list [data-ref]')[row]?.click();
        for (const control of all('#tx :is([data-all-paths], [data-deeper], [data-agents-all])')) control.click();
      }
      return (window as unknown as { written: string[] }).written.join('\n');
    });
    expect(written.match(RAW)).toBeNull();
    expect(written).toContain('&lt;x&quot;&gt;');
  }
});
