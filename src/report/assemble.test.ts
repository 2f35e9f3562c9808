/*
 * Builds whole reports from small made-up snapshots and reads the HTML back with patterns. The
 * tests cover which chapters appear and how they are numbered, which items are marked as new, the
 * process-wide state around a build, and the header, cover and footer. One shared snapshot serves
 * most of them, so a test that needs other data spreads it into a copy.
 */
import { describe, expect, it } from 'vitest';
import {
  account,
  attendant,
  healthCheck,
  phoneNumber,
  queue,
  route,
  snapshot,
  user,
} from '../../tests/support/records';
import { h } from '../markup/escape';
import { RL, reportLang } from '../markup/language';
import { isMasking } from '../markup/masking';
import { compareSnapshots } from '../snapshot/comparison/compare';
import type { SnapshotComparison } from '../snapshot/comparison/record';
import type { Snapshot } from '../snapshot/record';
import { generateReportHtml } from './assemble';
import { previousOptions } from './identities';
import type { ReportOptions } from './options';
import { reportIndex } from './trace/reportIndex';

/**
 * The counts expected below rest on these records: two users, and two phone numbers of which one
 * is assigned. A record added here changes the figures in several tests.
 */
const tenant = snapshot({
  resourceAccounts: [account({ userPrincipalName: '', identity: 'ra-1' })],
  autoAttendants: [attendant()],
  callQueues: [queue()],
  users: [user({ objectId: 'ann' }), user({ displayName: 'Bob', userPrincipalName: 'bob@acme.example' })],
  phoneNumbers: [phoneNumber({ assignedPstnTargetId: 'ann' }), phoneNumber({ telephoneNumber: '+3229999999' })],
  healthChecks: [healthCheck({ id: 'ra-no-number', title: 'Stored title' })],
});

const english = (of: Snapshot, options?: ReportOptions) => generateReportHtml(of, { lang: 'en', ...options });
/**
 * Collects the first capture group of each match, so a pattern needs one; a group that took no
 * part gives an empty string.
 */
const all = (html: string, pattern: RegExp) => [...html.matchAll(pattern)].map(([, found = '']) => found);
/**
 * Tags become spaces before white space is collapsed, so the words of neighbouring elements do not
 * run together.
 */
const words = (html: string) =>
  html
    .replace(/<[^>]+>/g, ' ')
    .replace(/\s+/g, ' ')
    .trim();

/** The words of the first element that opens with these attributes. */
function wordsOf(html: string, tag: string, attributes: string): string {
  // The match is lazy and ends at the first closing tag of this name, so an element that holds
  // another of its own kind would be cut short. The `s` flag lets it run across lines.
  return words(all(html, new RegExp(`<${tag} ${attributes}[^>]*>(.*?)</${tag}>`, 'gs'))[0] ?? '');
}

describe('chapters', () => {
  const everySection =
    'resource-accounts auto-attendants call-queues users direct-routing emergency phone-numbers health';
  // A snapshot compared with itself gives a comparison without changes, hence the count of 0 at
  // "Changes" below.
  const diff = compareSnapshots(tenant, tenant, 'en');

  // An empty list of sections means the same as none given. Otherwise the chapters follow the
  // order asked for, with duplicates dropped, and so is "constructor": a plain lookup on an object
  // would find that name on its prototype.
  it.each<[ReportOptions, string]>([
    [{}, everySection],
    [{ sections: [] }, everySection],
    [{ sections: ['healthChecks', 'users', 'users', 'constructor' as 'users'] }, 'health users'],
    [{ sections: ['users'], diff, appendix: true }, 'users changes appendix'],
  ])('stand in one order in body, navigation and contents (%#)', (options, ids) => {
    const html = generateReportHtml(tenant, options);
    // The patterns read the ids from the body, the navigation and the table of contents in turn,
    // and all three must give the same list.
    for (const pattern of [/<section[^>]* id="([^"]+)"/g, /<a href="#([^"]+)"/g, /<li data-section="([^"]+)"/g]) {
      expect(all(html, pattern).join(' ')).toBe(`dashboard ${ids}`);
    }
  });

  it('are referred to only where they are in the report', () => {
    const failing = { ...tenant, healthChecks: [healthCheck({ severity: 'fail' })] };
    const references = /Full details in the section Checks|followed by automatic checks/g;
    // The full report has both chapters that the phrases point to; the one with only users must
    // not send its reader to a chapter that is absent.
    expect(words(english(failing)).match(references)).toHaveLength(2);
    expect(words(english(failing, { sections: ['users'] }))).not.toMatch(references);
  });

  it('are numbered and counted, a count of 0 included', () => {
    const html = english(tenant, { sections: ['users', 'directRouting'], diff, appendix: true });
    expect(all(html, /<a href="#[^>]+>(.*?)<\/a>/g).map(words)).toEqual([
      '01 Summary',
      '02 Voice-enabled users 2',
      '03 Direct Routing 0',
      '04 Changes 0',
      '05 Appendix',
    ]);
    // Summary and appendix have no count and leave the cell empty, whereas a count of 0 is written
    // out.
    expect(all(html, /<span class="toc-c">(.*?)</g)).toEqual(['', '2', '0', '0', '']);
  });

  it('do not count 0 SBCs where a carrier runs them', () => {
    // The route names a gateway while the snapshot lists no SBC, so a 0 would mislead and the
    // chapter goes without a count.
    const voiceRoutes = [route({ onlinePstnGatewayList: ['trunk'] })];
    const html = english(snapshot({ voiceRoutes }), { sections: ['directRouting'] });
    expect(all(html, /<a href="#[^>]+>(.*?)<\/a>/g).map(words)).toEqual(['01 Summary', '02 Direct Routing']);
  });
});

describe('marks on new items', () => {
  const marks = (previous?: Snapshot) =>
    ['resource-accounts', 'auto-attendants', 'call-queues', 'users', 'phone-numbers'].map((id) => {
      // Cutting at the opening tags keeps the count within one chapter, so that a badge elsewhere
      // in the report is not added to it.
      const section = english(tenant, previousOptions(previous))
        .split('<section')
        .find((part) => part.includes(` id="${id}"`));
      return all(section ?? '', /(badge new)/g).length;
    });

  // The numbers stand for the five chapters in the order above. Without a previous export nothing
  // is new; against an empty one everything is, 1 + 1 + 1 + 2 + 2. Ann keeps her `objectId` when
  // her domain changes, so only Bob is marked. A list that failed or is lacking in the previous
  // export proves nothing, so its chapter gets no marks.
  it.each([
    ['no previous export', undefined, [0, 0, 0, 0, 0]],
    ['an empty one', snapshot(), [1, 1, 1, 2, 2]],
    ['one that lacks a user', { ...tenant, users: [user()] }, [0, 0, 0, 1, 0]],
    [
      'a change of domain',
      { ...tenant, users: [user({ objectId: 'ann', userPrincipalName: 'ann@old.example' })] },
      [0, 0, 0, 1, 0],
    ],
    ['one in which two collectors failed', snapshot({ errors: { users: 'x', callQueues: 'x' } }), [1, 1, 0, 0, 2]],
    ['one of an older version, with few fields', { users: [user()] } as unknown as Snapshot, [0, 0, 0, 1, 0]],
  ])('after %s', (_, previous, expected) => {
    expect(marks(previous)).toEqual(expected);
  });
});

describe('the state of a build', () => {
  it('words the stored checks in the language of the report', () => {
    const html = generateReportHtml(tenant, { lang: 'fr' });
    expect(html).toContain('<html lang="fr">');
    // The title is compared in escaped form, as it stands in the HTML. The next check makes sure
    // that translating left the caller's snapshot as it was.
    expect(html).toContain(h(RL('fr').rules['ra-no-number'].title));
    expect(tenant.healthChecks[0]?.title).toBe('Stored title');
  });

  it('ends with a build that fails', () => {
    const broken = {} as SnapshotComparison;
    expect(() => generateReportHtml(tenant, { lang: 'fr', maskPii: true, diff: broken })).toThrow();
    expect([reportLang(), isMasking(), reportIndex()]).toEqual(['nl', false, undefined]);
  });
});

describe('furniture', () => {
  const furniture = (html: string) => ({
    header: wordsOf(html, 'header', 'class="hero'),
    cover: wordsOf(html, 'section', 'class="cover'),
    footer: wordsOf(html, 'footer', 'class="footer'),
  });

  it('names tenant, state, figures and author', () => {
    // One check of each severity: `warn` and `fail` need attention, which makes 2 of 4, and
    // `unknown` is the one not assessed.
    const healthChecks = (['pass', 'warn', 'fail', 'unknown'] as const).map((severity) => healthCheck({ severity }));
    const partial = { ...tenant, tenantId: 'id-1', partial: true, healthChecks };
    // The line break and outer spaces in the author's name must come out as "Eva Maes".
    const { header, cover, footer } = furniture(english(partial, { preparedBy: ' Eva\nMaes ' }));
    expect(header).toMatch(/Acme acme\.example · id-1 .* Quorvane v3\.0\.0 Partial export 50 Health$/);
    expect(cover).toMatch(/Acme acme\.example [\d/, :]+ Partial export 50 Health score Critical/);
    expect(cover).toContain('2 of 4 checks need attention · 1 not assessed');
    expect(cover).toContain('2 Users 1 /2 Numbers in use Prepared by Eva Maes Quorvane');
    expect(footer).toMatch(/Prepared by Eva Maes · Confidential — intended solely for Acme$/);
  });

  it('stands without tenant, checks, author or anything to trace', () => {
    const html = english(snapshot({ tenantDomain: '' }));
    const { header, cover, footer } = furniture(html);
    expect(header).toContain('Signed-in tenant');
    expect(cover).toMatch(/Signed-in tenant .* Not assessed 0 of 0 checks need attention/);
    expect(header + cover + footer).not.toMatch(/Prepared by|Partial/);
    expect(html).not.toMatch(/<button|qua-trace-data/);
  });

  // An embedded image is drawn on the cover, in the sidebar and in the header. A remote address is
  // drawn nowhere, since the report has to stand on its own.
  it.each([
    ['data:image/png;base64,AAAA', 3],
    ['https://tracker.example/logo.png', 0],
  ])('shows the logo %s in %i places', (logoDataUrl, places) => {
    expect(all(english(tenant, { logoDataUrl }), /<img src="([^"]+)"/g)).toEqual(Array(places).fill(logoDataUrl));
  });
});
