/*
 * Adds the queues and menus that the tenant has once, whatever the number of campuses, and returns
 * the three that campus menus and queues lead to. It has to run before the campuses are added,
 * since they take those three as destinations. Numbers for these services come from the block of
 * site 0, and their agents are asked for without a site.
 */
import { demoAttendant, demoFlow, transfer } from '../building';
import { addAttendant, addQueue, agentsOf, type GrowingTenant, keyTo, type VoiceApp } from './builder';
import { num, siteName } from './sites';

/**
 * Used by key 1 of the on-call menu and directly by the holiday flow of a campus.
 */
export const ON_CALL_MOBILE = '+32475123456';
const IT_PARTNER_NUMBER = '+3221234567';

/** What the menus of every campus lead to. */
export interface SharedServices {
  readonly billing: VoiceApp;
  /**
   * Takes the waiting and overflowing calls of each front desk, and the after-hours calls of the
   * main and department menus.
   */
  readonly onCall: VoiceApp;
  readonly languageChoice: VoiceApp;
}

/**
 * A pure function of the site, so a menu can point at a main menu before that one is added.
 */
export function mainMenuOf(site: number): VoiceApp {
  return { identity: `aa-onthaal-${site}`, name: `Onthaal ${siteName(site)}` };
}

export function addSharedServices(tenant: GrowingTenant): SharedServices {
  const billing = addBilling(tenant);
  addHelpdesk(tenant);
  const french = addLanguageDesk(tenant, { identity: 'cq-accueil-fr', name: 'Accueil FR' }, 4);
  const english = addLanguageDesk(tenant, { identity: 'cq-reception-en', name: 'Reception EN' }, 3);
  const onCall = addOnCallService(tenant);
  // Needs both language desks to exist. The on-call service does not depend on them.
  const languageChoice = addLanguageChoice(tenant, french, english);
  addForgottenTrial(tenant);
  return { billing, onCall, languageChoice };
}

function addBilling(tenant: GrowingTenant): VoiceApp {
  return addQueue(tenant, {
    identity: 'cq-facturatie',
    name: 'Facturatie',
    routingMethod: 'LongestIdle',
    agents: agentsOf(tenant, undefined, 9),
    timeoutSeconds: 180,
    timeoutAction: 'SharedVoicemail',
    timeoutDestination: 'Facturatie voicemail',
    overflowThreshold: 12,
    overflowAction: 'SharedVoicemail',
    overflowDestination: 'Facturatie voicemail',
    number: num(0, 900),
  });
}

function addHelpdesk(tenant: GrowingTenant): void {
  // A caller who waits 300 seconds and one who finds no agent both end up at the same outside
  // number.
  addQueue(tenant, {
    identity: 'cq-it',
    name: 'IT Helpdesk',
    routingMethod: 'RoundRobin',
    presenceBasedRouting: true,
    agents: agentsOf(tenant, undefined, 7),
    timeoutSeconds: 300,
    timeoutAction: 'Forward',
    timeoutDestination: IT_PARTNER_NUMBER,
    noAgentAction: 'Forward',
    noAgentDestination: IT_PARTNER_NUMBER,
    number: num(0, 901),
  });
}

function addLanguageDesk(tenant: GrowingTenant, desk: VoiceApp, agentCount: number): VoiceApp {
  return addQueue(tenant, {
    ...desk,
    routingMethod: 'Attendant',
    agents: agentsOf(tenant, undefined, agentCount),
    timeoutSeconds: 90,
    timeoutAction: 'Disconnect',
  });
}

function addOnCallService(tenant: GrowingTenant): VoiceApp {
  const prompts = {
    greeting: 'U bent verbonden met de wachtdienst.',
    menuPrompt: 'Voor een dringende medische vraag, druk 1. Voor alle andere vragen, druk 2.',
  };
  return addAttendant(tenant, {
    identity: 'aa-wachtdienst',
    name: 'Wachtdienst',
    defaultCallFlow: demoFlow('Wachtdienst', prompts, [
      transfer('1', ON_CALL_MOBILE, { destinationType: 'ExternalPstn' }),
      transfer('2', 'Algemene voicemail', { destinationType: 'SharedVoicemail' }),
    ]),
    number: num(0, 999),
  });
}

function addLanguageChoice(tenant: GrowingTenant, french: VoiceApp, english: VoiceApp): VoiceApp {
  const menuPrompt = 'Voor Nederlands, druk 1. Pour le français, appuyez sur 2. For English, press 3.';
  // This menu is shared, so key 1 leads to the main menu of site 0 from whichever campus the
  // caller came. It gets no number, being reached through key 8 of the main menus.
  return addAttendant(tenant, {
    identity: 'aa-taal',
    name: 'Taalkeuze',
    defaultCallFlow: demoFlow('Taal', { menuPrompt }, [
      keyTo('1', mainMenuOf(0)),
      keyTo('2', french),
      keyTo('3', english),
    ]),
  });
}

/** Every real tenant has one: a menu that nobody can dial, leading to a queue that nobody is in. */
function addForgottenTrial(tenant: GrowingTenant): void {
  // The menu is pushed straight onto the snapshot, not through addAttendant like the others, and
  // it is the one attendant that the test expects to have no resource account.
  const queue = addQueue(tenant, { identity: 'cq-proef', name: 'Proef wachtrij (oud)', routingMethod: 'Serial' });
  tenant.snapshot.autoAttendants.push(
    demoAttendant({
      identity: 'aa-oud',
      name: 'Oud keuzemenu (test)',
      defaultCallFlow: demoFlow('Test', {}, [keyTo('1', queue)]),
    }),
  );
}
