/*
 * Adds the queues and menus of one site to a demo tenant. addCampus runs the helpers in order of
 * dependence: a queue or smaller menu is added first, and the identity and name it returns become
 * a destination for what follows, up to the main menu at the end. The site index decides names,
 * numbers and a few exceptions. The department queues also draw from the tenant's random series,
 * so the order of calls shapes the result.
 */
import type { Draft } from '../../../core/values';
import type { CallFlow, HolidayEntry } from '../../record';
import { demoFlow, demoOption, openOn, transfer, WEEKDAYS, wholeDays } from '../building';
import { addAttendant, addQueue, agentsOf, type GrowingTenant, keyTo, type VoiceApp } from './builder';
import { draw } from './random';
import { mainMenuOf, ON_CALL_MOBILE, type SharedServices } from './sharedServices';
import { num, siteName } from './sites';

export const CARE_GROUP = 'Zorggroep Lindeveld';

/**
 * The order must match the spoken prompt in addDepartmentMenu: the first entry gets key 1, the
 * second key 2. Each name also becomes part of an identity, such as cq-labo-0.
 */
const DEPARTMENTS = ['Radiologie', 'Labo', 'Kinesitherapie'];
/**
 * Site indexes count from 0, so 3 is Aalst, and 5 on the next line is Hasselt.
 */
const SITE_WITHOUT_PERSONNEL_AGENTS = 3;
const SITE_THAT_HANGS_UP_ON_HOLIDAYS = 5;
/**
 * Takes the place of a key in flows with a single option, where the caller has nothing to choose.
 */
const NO_KEY = 'Automatic';

interface MainMenuTargets extends SharedServices {
  readonly appointments: VoiceApp;
  readonly emergencyMenu: VoiceApp;
  readonly departmentMenu: VoiceApp;
  readonly personnel: VoiceApp;
}

/** The seven queues and three menus of one site. */
export function addCampus(tenant: GrowingTenant, site: number, shared: SharedServices): void {
  // The front desk comes first because the appointments and department queues forward to it.
  const frontDesk = addFrontDesk(tenant, site, shared.onCall);
  const appointments = addAppointments(tenant, site, frontDesk);
  const personnel = addPersonnel(tenant, site);
  const triage = addTriage(tenant, site);
  const departments = DEPARTMENTS.map((department) => addDepartment(tenant, site, department, frontDesk));
  const departmentMenu = addDepartmentMenu(tenant, site, departments, shared.onCall);
  const emergencyMenu = addEmergencyMenu(tenant, site, triage);
  addMainMenu(tenant, site, { ...shared, appointments, emergencyMenu, departmentMenu, personnel });
}

/**
 * Names can meet across kinds: the front desk queue and the main menu of site 0 are both called
 * Onthaal Gent. Only the identities, cq-onthaal-0 and aa-onthaal-0, tell them apart.
 */
function atSite(site: number, identity: string, name: string): VoiceApp {
  return { identity: `${identity}-${site}`, name: `${name} ${siteName(site)}` };
}

function addFrontDesk(tenant: GrowingTenant, site: number, onCall: VoiceApp): VoiceApp {
  return addQueue(tenant, {
    ...atSite(site, 'cq-onthaal', 'Onthaal'),
    routingMethod: 'Attendant',
    presenceBasedRouting: true,
    agents: agentsOf(tenant, site, 5),
    timeoutSeconds: 60,
    timeoutAction: 'Forward',
    timeoutDestination: onCall.identity,
    overflowThreshold: 6,
    overflowAction: 'Forward',
    overflowDestination: onCall.name,
  });
}

function addAppointments(tenant: GrowingTenant, site: number, frontDesk: VoiceApp): VoiceApp {
  const queue = atSite(site, 'cq-afspraken', 'Afspraken');
  // The agent count runs from 6 to 9: site 3 gets 6 + 3 = 9 and site 4 starts again at 6. The
  // overflow gives an identity beside the name, because the main menu bears the same name as the
  // front desk.
  return addQueue(tenant, {
    ...queue,
    routingMethod: 'LongestIdle',
    allowOptOut: true,
    agents: agentsOf(tenant, site, 6 + (site % 4)),
    timeoutSeconds: 120,
    timeoutAction: 'SharedVoicemail',
    timeoutDestination: `${queue.name} voicemail`,
    overflowThreshold: 10,
    overflowAction: 'Forward',
    overflowDestination: frontDesk.name,
    overflowDestinationId: frontDesk.identity,
    number: num(site, 10),
  });
}

function addPersonnel(tenant: GrowingTenant, site: number): VoiceApp {
  return addQueue(tenant, {
    ...atSite(site, 'cq-personeel', 'Personeelsdienst'),
    routingMethod: 'Serial',
    agents: site === SITE_WITHOUT_PERSONNEL_AGENTS ? [] : agentsOf(tenant, site, 3),
    timeoutSeconds: 45,
    timeoutAction: 'Disconnect',
    noAgentAction: 'Disconnect',
  });
}

function addTriage(tenant: GrowingTenant, site: number): VoiceApp {
  return addQueue(tenant, {
    ...atSite(site, 'cq-spoed', 'Spoed triage'),
    routingMethod: 'Attendant',
    agents: agentsOf(tenant, site, 4),
    timeoutSeconds: 30,
    timeoutAction: 'Forward',
    timeoutDestination: num(site, 998),
  });
}

function addDepartment(tenant: GrowingTenant, site: number, department: string, frontDesk: VoiceApp): VoiceApp {
  // Properties are evaluated as written, so the routing method is drawn before the agent count.
  // Swapping them, or adding a draw, gives another tenant for the same seed.
  return addQueue(tenant, {
    ...atSite(site, `cq-${department.toLowerCase()}`, department),
    routingMethod: draw(tenant.rand, ['Serial', 'RoundRobin', 'LongestIdle']),
    agents: agentsOf(tenant, site, draw(tenant.rand, [2, 3, 4, 5, 6, 7])),
    timeoutSeconds: 90,
    timeoutAction: 'Forward',
    timeoutDestination: frontDesk.name,
    timeoutDestinationId: frontDesk.identity,
  });
}

function addDepartmentMenu(
  tenant: GrowingTenant,
  site: number,
  departments: readonly VoiceApp[],
  onCall: VoiceApp,
): VoiceApp {
  const menuPrompt =
    'Voor radiologie, druk 1. Voor het labo, druk 2. Voor kinesitherapie, druk 3. Terug naar het hoofdmenu, druk 9.';
  // Index 0 becomes key 1, so the departments take keys 1 to 3, and a ninth would collide with key
  // 9. That key leads to a main menu that is added later, which works because mainMenuOf derives
  // its result from the site alone.
  return addAttendant(tenant, {
    ...atSite(site, 'aa-afdelingen', 'Afdelingen'),
    businessHours: openOn(WEEKDAYS, '08:00–17:00'),
    holidays: publicHolidays(),
    businessHoursCallFlow: demoFlow('Open', { menuPrompt }, [
      ...departments.map((department, index) => keyTo(String(index + 1), department)),
      keyTo('9', mainMenuOf(site)),
    ]),
    afterHoursCallFlow: closedFlow('De afdelingen zijn momenteel gesloten.', onCall),
  });
}

function addEmergencyMenu(tenant: GrowingTenant, site: number, triage: VoiceApp): VoiceApp {
  const greeting = 'U bent verbonden met de spoeddienst. Is de situatie levensbedreigend, haak dan in en bel 112.';
  return addAttendant(tenant, {
    ...atSite(site, 'aa-spoed', 'Spoed'),
    defaultCallFlow: demoFlow('Spoed', { greeting }, [keyTo(NO_KEY, triage)]),
    number: num(site, 911),
  });
}

function addMainMenu(tenant: GrowingTenant, site: number, targets: MainMenuTargets): void {
  const menu = mainMenuOf(site);
  // The odd sites, 1, 3 and 5, also open on Saturday morning.
  const saturday = site % 2 === 1 ? openOn(['Saturday'], '09:00–12:00') : [];
  const prompts = {
    greeting: `Welkom bij ${CARE_GROUP}, campus ${siteName(site)}.`,
    menuPrompt:
      'Voor een afspraak, druk 1. Voor de spoeddienst, druk 2. Voor facturatie, druk 3. Voor een afdeling, druk 4. ' +
      'Voor de personeelsdienst, druk 5. Voor een andere taal, druk 8. Voor het onthaal, druk 0.',
  };
  // Key 0 carries no destination of its own, as the operator field holds it. A change of keys
  // needs the same change in menuPrompt, which is fixed text.
  addAttendant(tenant, {
    ...menu,
    operator: menu.name,
    businessHours: [...openOn(WEEKDAYS, '08:00–12:30', '13:00–18:00'), ...saturday],
    holidays: publicHolidays(),
    businessHoursCallFlow: demoFlow('Open', prompts, [
      keyTo('1', targets.appointments),
      keyTo('2', targets.emergencyMenu),
      keyTo('3', targets.billing),
      keyTo('4', targets.departmentMenu),
      keyTo('5', targets.personnel),
      keyTo('8', targets.languageChoice),
      demoOption('0', 'TransferCallToOperator'),
    ]),
    afterHoursCallFlow: closedFlow('Het onthaal is momenteel gesloten.', targets.onCall),
    holidayCallFlow: holidayFlow(site),
    audioFiles: ['welkom.wav'],
    number: num(site, 0),
  });
}

function closedFlow(notice: string, onCall: VoiceApp): Draft<CallFlow> {
  return demoFlow('Gesloten', { greeting: `${notice} We verbinden u door met de wachtdienst.` }, [
    keyTo(NO_KEY, onCall),
  ]);
}

function holidayFlow(site: number): Draft<CallFlow> {
  // On holidays a call goes straight to the on-call mobile, not through the on-call menu as it
  // does after hours.
  const external = { destinationType: 'ExternalPstn' };
  const option =
    site === SITE_THAT_HANGS_UP_ON_HOLIDAYS
      ? demoOption(NO_KEY, 'DisconnectCall', external)
      : transfer(NO_KEY, ON_CALL_MOBILE, external);
  return demoFlow('Feestdag', { greeting: 'Vandaag is het een feestdag en is het onthaal gesloten.' }, [option]);
}

function publicHolidays(): Draft<HolidayEntry>[] {
  // The second date is the day after the holiday, so Christmas runs from the 25th to the 26th.
  return [
    wholeDays('Allerheiligen', '2026-11-01', '2026-11-02'),
    wholeDays('Wapenstilstand', '2026-11-11', '2026-11-12'),
    wholeDays('Kerstmis', '2026-12-25', '2026-12-26'),
    wholeDays('Nieuwjaar', '2027-01-01', '2027-01-02'),
  ];
}
