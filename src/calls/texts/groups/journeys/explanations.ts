/*
 * Turns the codes that explain a call's route into Dutch, French or English sentences. The explain
 * and configSignal groups map a code to a function that takes the named arguments and returns the
 * finished sentence, while hintVia maps a code to a plain word. Where an argument is itself a
 * code, the function passes it through wordOf, which borrows the word from the journey messages of
 * the same language. That lookup happens when a sentence is built, not when the table is. The
 * functions keep no state and decide nothing about the call: the code that was chosen carries the
 * conclusion, and the arguments only fill it in.
 */
import type { Lang } from '../../../../core/languages';
import { defineMessages, plural, pluralFr } from '../../../../core/messages/table';
import { entryOf } from '../../../../core/values';
import { NOT_GIVEN } from '../../../journeys/explanation/line';
import type { TextArgs } from '../../codedText';
import { journeyMessages } from './journey';

/** The word for a code among the arguments. */
function wordOf(group: 'idType' | 'node', lang: Lang, code: TextArgs[string] = ''): string {
  // Looks the code up in the words of one language and falls back to the code itself, so a code
  // without a word still shows up in the sentence instead of breaking it. For example, if idType
  // had no entry for 'abc', the brackets in the grouping-identifier sentence would hold abc. The
  // code goes through String because an argument need not be text: a number 7 is looked up as '7'.
  // The default for a missing argument keeps the word “undefined” out of the sentence. The
  // fallback uses ??, so it applies when no word is found, not whenever a word is falsy.
  return entryOf<string>(journeyMessages[lang][group], String(code)) ?? String(code);
}

/**
 * Arguments are matched by name, and TextArgs accepts any name, so a misspelled one is not caught
 * by the type and would print “undefined”. The language given to wordOf is written out in each
 * message and must match its block; a message copied to another language needs it changed.
 * Optional parts depend on strict comparison: missing-leg prints the second number only if it
 * differs, so from 2 and to 4 gives “Leg 2–4”. In established-no-human the name appears only when
 * who is not NOT_GIVEN, and each language places that part, with its space, where its own word
 * order wants it.
 */
export const explanationMessages = defineMessages({
  nl: {
    explain: {
      'grouping-identifier': ({ legs, type }: TextArgs) =>
        `${legs} legs gekoppeld via een gedeelde call-ID (${wordOf('idType', 'nl', type)}).`,
      'grouping-start-time': ({ legs }: TextArgs) =>
        `${legs} legs gegroepeerd op identieke starttijd — de bron levert geen call-ID, dus dit is een hypothese.`,
      'grouping-correlation': ({ legs }: TextArgs) =>
        `${legs} legs met dezelfde Direct Routing CorrelationId (“meerdere legs van dezelfde oproep”).`,
      'grouping-shared': ({ legs }: TextArgs) =>
        `${legs} legs gekoppeld via Shared correlation ID / Transfer ID (gerelateerde oproepen, bv. doorschakeling).`,
      'grouping-single': () => 'Eén bronrij.',
      'grouping-ambiguous': () =>
        'Meerdere oproepen met dezelfde starttijd en hetzelfde leg-nummer: niet gekoppeld, want niet eenduidig.',
      'grouping-call-record': ({ sessions }: TextArgs) =>
        `Eén Graph callRecord met ${sessions} ${plural(sessions, 'sessie', 'sessies')}.`,
      'caller-unknown': () => 'Beller onbekend: deze bron levert geen bellernummer.',
      'caller-masked': ({ value }: TextArgs) =>
        `Beller ${value} — Microsoft maskeert externe nummers; gemaskeerde nummers zijn niet uniek.`,
      'caller-known': ({ value }: TextArgs) => `Beller ${value}.`,
      'dr-inbound': ({ sbc, from, to, party, type }: TextArgs) =>
        `Inkomend via SBC ${sbc}: ${from} → ${to}, aangeboden aan ${party} (${type}).`,
      'dr-outbound': ({ sbc, party, from, to, type }: TextArgs) =>
        `Uitgaand via SBC ${sbc}: ${party} (${from}) → ${to} (${type}).`,
      'dr-failed': ({ code, phrase }: TextArgs) => `Niet opgezet: SIP ${code} ${phrase} — technische fout.`,
      'dr-not-connected': ({ code, phrase }: TextArgs) =>
        `Niet opgezet: SIP ${code} ${phrase} (normale afloop, geen technische fout).`,
      'pstn-row': ({ party, type, a, b }: TextArgs) =>
        `PSTN-rij voor ${party} (${type}): nummers ${a} en ${b}. Microsoft documenteert niet eenduidig welk nummer welke kant is.`,
      'pstn-operator': ({ operator, conn }: TextArgs) =>
        `Operator: ${operator}${conn === 'OperatorConnect' ? ' (Operator Connect)' : ''}.`,
      'entered-aa': ({ name }: TextArgs) => `Auto attendant ${name}.`,
      'aa-result': ({ raw }: TextArgs) => `AA-resultaat: “${raw}”.`,
      'entered-cq': ({ name }: TextArgs) => `Call queue ${name}.`,
      'cq-result': ({ raw }: TextArgs) => `Call queue-resultaat: “${raw}”.`,
      'aa-to-cq-unconfirmed': () =>
        'AA en CQ staan op dezelfde rij, maar het AA-resultaat bevestigt geen doorschakeling naar de queue.',
      'answered-by': ({ who, talk }: TextArgs) =>
        `Beantwoord door ${who} (Agent Username)${talk === '' ? '' : `, gesprekstijd ${talk} s`}.`,
      'answered-unknown': ({ raw }: TextArgs) =>
        `Beantwoord volgens het queue-resultaat (“${raw}”), maar de bron noemt geen agent.`,
      'service-answered': ({ who }: TextArgs) =>
        `Voice app ${who} nam de oproep aan — geen bewijs dat een persoon opnam.`,
      'established-no-human': ({ who }: TextArgs) =>
        `Verbinding ${who === NOT_GIVEN ? '' : `met ${who} `}opgezet — dat bewijst niet dat iemand opnam.`,
      'missing-leg': ({ from, to }: TextArgs) => `Leg ${from}${from === to ? '' : `–${to}`} ontbreekt in de export.`,
      'transfer-target-unknown': ({ target }: TextArgs) =>
        `Doorgeschakeld (${wordOf('node', 'nl', target).toLowerCase()}); de bron zegt niet naar wie.`,
      'unknown-app': ({ guid }: TextArgs) =>
        `Voice app ${guid} staat alleen als GUID in de bron en niet in de configuratiesnapshot.`,
      'session-telemetry': ({ from, to }: TextArgs) => `Telemetriesessie ${from} → ${to} (geen businessroute).`,
      // The entries of explain are functions even where the wording is fixed, as here, so code
      // that finds a message by its code can call it with the arguments and need not ask whether
      // it takes any. The sentence marks an explanation as not final; it does not say that
      // anything in it is wrong.
      provisional: () =>
        'Voorlopig: de oproep valt binnen de bekende vertraging van de bron; gegevens kunnen nog wijzigen.',
      // Differs from provisional in that it gives no hope of more data later. It takes no
      // arguments, so the reader cannot learn from it which evidence was lacking. Codes such as
      // answered-unknown and transfer-target-unknown do name the gap, and tell the user more where
      // they apply.
      insufficient: () => 'Onvoldoende bewijs om de route te verklaren.',
    },
    configSignal: {
      'no-snapshot': () => 'Geen configuratiesnapshot om mee te vergelijken.',
      'snapshot-after-call': ({ at }: TextArgs) =>
        `De configuratiesnapshot (${at}) is gemaakt ná deze oproep — de configuratie kan intussen gewijzigd zijn.`,
      // Speaks about the snapshot, not about the settings at the time of the call, which is why
      // snapshot-after-call exists as a separate warning. That warning prints its time as
      // received: a stored UTC time appears in local time only if the arguments went through
      // zoneArgs first, which turns it into a form such as “2024-07-01 08:05 (UTC+02:00)”.
      consistent: ({ from, to }: TextArgs) => `${from} → ${to} komt overeen met een geconfigureerde bestemming.`,
      'not-in-config': ({ from, to }: TextArgs) =>
        `${from} → ${to} staat niet als bestemming in de snapshot. Onderzoekssignaal.`,
      'app-not-in-config': ({ name }: TextArgs) => `${name} niet gevonden in de configuratiesnapshot.`,
      'exit-configured': ({ count, name }: TextArgs) =>
        `${count} ${plural(count, 'geconfigureerde uitgang', 'geconfigureerde uitgangen')} van ${name} (stippellijn, hypothese).`,
    },
    hintVia: {
      menu: 'menu',
      operator: 'operator',
      timeout: 'timeout',
      overflow: 'overflow',
      'no-agents': 'geen agents',
      default: 'standaard',
    },
  },
  fr: {
    explain: {
      'grouping-identifier': ({ legs, type }) =>
        `${legs} segments liés par un ID d'appel commun (${wordOf('idType', 'fr', type)}).`,
      'grouping-start-time': ({ legs }) =>
        `${legs} segments regroupés par heure de début identique — la source n'a pas d'ID d'appel, c'est donc une hypothèse.`,
      'grouping-correlation': ({ legs }) =>
        `${legs} segments avec le même CorrelationId Direct Routing (« plusieurs segments du même appel »).`,
      'grouping-shared': ({ legs }) =>
        `${legs} segments liés par Shared correlation ID / Transfer ID (appels apparentés, p. ex. un transfert).`,
      'grouping-single': () => 'Une ligne de la source.',
      'grouping-ambiguous': () =>
        'Plusieurs appels avec la même heure de début et le même numéro de segment : non liés, car ambigus.',
      'grouping-call-record': ({ sessions }) =>
        `Un callRecord Graph avec ${sessions} ${pluralFr(sessions, 'session', 'sessions')}.`,
      'caller-unknown': () => "Appelant inconnu : cette source ne fournit pas le numéro de l'appelant.",
      'caller-masked': ({ value }) =>
        `Appelant ${value} — Microsoft masque les numéros externes ; les numéros masqués ne sont pas uniques.`,
      'caller-known': ({ value }) => `Appelant ${value}.`,
      'dr-inbound': ({ sbc, from, to, party, type }) =>
        `Entrant via le SBC ${sbc} : ${from} → ${to}, présenté à ${party} (${type}).`,
      'dr-outbound': ({ sbc, party, from, to, type }) =>
        `Sortant via le SBC ${sbc} : ${party} (${from}) → ${to} (${type}).`,
      'dr-failed': ({ code, phrase }) => `Non établi : SIP ${code} ${phrase} — échec technique.`,
      'dr-not-connected': ({ code, phrase }) =>
        `Non établi : SIP ${code} ${phrase} (issue normale, pas un échec technique).`,
      'pstn-row': ({ party, type, a, b }) =>
        `Ligne PSTN pour ${party} (${type}) : numéros ${a} et ${b}. Microsoft ne documente pas de façon cohérente quel numéro est de quel côté.`,
      'pstn-operator': ({ operator, conn }) =>
        `Opérateur : ${operator}${conn === 'OperatorConnect' ? ' (Operator Connect)' : ''}.`,
      'entered-aa': ({ name }) => `Standard automatique ${name}.`,
      'aa-result': ({ raw }) => `Résultat AA : « ${raw} ».`,
      'entered-cq': ({ name }) => `File d'attente ${name}.`,
      'cq-result': ({ raw }) => `Résultat de la file d'attente : « ${raw} ».`,
      'aa-to-cq-unconfirmed': () =>
        "L'AA et la CQ figurent sur la même ligne, mais le résultat AA ne confirme pas de transfert vers la file.",
      'answered-by': ({ who, talk }) =>
        `Pris par ${who} (Agent Username)${talk === '' ? '' : `, temps de conversation ${talk} s`}.`,
      'answered-unknown': ({ raw }) =>
        `Pris selon le résultat de la file (« ${raw} »), mais la source ne nomme aucun agent.`,
      'service-answered': ({ who }) =>
        `L'application vocale ${who} a accepté l'appel — aucune preuve qu'une personne a répondu.`,
      'established-no-human': ({ who }) =>
        `Connexion établie${who === NOT_GIVEN ? '' : ` avec ${who}`} — cela ne prouve pas que quelqu'un a répondu.`,
      'missing-leg': ({ from, to }) => `Le segment ${from}${from === to ? '' : `–${to}`} manque dans l'export.`,
      'transfer-target-unknown': ({ target }) =>
        `Transféré (${wordOf('node', 'fr', target).toLowerCase()}) ; la source ne dit pas à qui.`,
      'unknown-app': ({ guid }) =>
        `L'application vocale ${guid} n'apparaît que sous forme de GUID et ne figure pas dans l'instantané de configuration.`,
      'session-telemetry': ({ from, to }) => `Session de télémétrie ${from} → ${to} (pas un itinéraire métier).`,
      // Gives both the reason, the known delay of the source, and the consequence, that the data
      // may still change; a translation that drops the second half would leave the user without
      // the actual warning. The length of the delay is not mentioned because none is passed in, so
      // a source that lags 30 minutes and one that lags a day read alike.
      provisional: () =>
        "Provisoire : l'appel tombe dans le retard connu de la source ; les données peuvent encore changer.",
      // A statement about the evidence, not about the call: it must not suggest that the call
      // failed. Failure has its own code, dr-failed, which prints the same SIP code and phrase as
      // dr-not-connected but calls the result technical. The difference between those two lies
      // wholly in which code was chosen, as neither sentence inspects the number.
      insufficient: () => "Preuves insuffisantes pour expliquer l'itinéraire.",
    },
    configSignal: {
      'no-snapshot': () => "Pas d'instantané de configuration pour comparer.",
      'snapshot-after-call': ({ at }) =>
        `L'instantané de configuration (${at}) a été pris après cet appel — la configuration a pu changer entre-temps.`,
      // Shares its two arguments with not-in-config, which states the opposite. They are inserted
      // as received, with the arrow pointing from the first to the second, so swapped arguments
      // would still give a well-formed sentence but reverse the route.
      consistent: ({ from, to }) => `${from} → ${to} correspond à une destination configurée.`,
      'not-in-config': ({ from, to }) =>
        `${from} → ${to} n'est pas une destination dans l'instantané. Piste à examiner.`,
      'app-not-in-config': ({ name }) => `${name} introuvable dans l'instantané de configuration.`,
      'exit-configured': ({ count, name }) =>
        `${count} ${pluralFr(count, 'sortie configurée', 'sorties configurées')} depuis ${name} (en tirets, hypothèse).`,
    },
    hintVia: {
      menu: 'menu',
      operator: 'opérateur',
      timeout: 'délai dépassé',
      overflow: 'débordement',
      'no-agents': "pas d'agents",
      default: 'par défaut',
    },
  },
  en: {
    explain: {
      'grouping-identifier': ({ legs, type }) =>
        `${legs} legs linked through a shared call ID (${wordOf('idType', 'en', type)}).`,
      'grouping-start-time': ({ legs }) =>
        `${legs} legs grouped on an identical start time — the source has no call ID, so this is a hypothesis.`,
      'grouping-correlation': ({ legs }) =>
        `${legs} legs with the same Direct Routing CorrelationId (“multiple legs of the same call”).`,
      'grouping-shared': ({ legs }) =>
        `${legs} legs linked through Shared correlation ID / Transfer ID (related calls, e.g. a transfer).`,
      'grouping-single': () => 'One source row.',
      'grouping-ambiguous': () =>
        'Several calls with the same start time and leg number: not linked because it is ambiguous.',
      'grouping-call-record': ({ sessions }) =>
        `One Graph callRecord with ${sessions} ${plural(sessions, 'session', 'sessions')}.`,
      'caller-unknown': () => 'Caller unknown: this source has no caller number.',
      'caller-masked': ({ value }) =>
        `Caller ${value} — Microsoft masks external numbers; masked numbers are not unique.`,
      'caller-known': ({ value }) => `Caller ${value}.`,
      'dr-inbound': ({ sbc, from, to, party, type }) =>
        `Inbound via SBC ${sbc}: ${from} → ${to}, offered to ${party} (${type}).`,
      'dr-outbound': ({ sbc, party, from, to, type }) =>
        `Outbound via SBC ${sbc}: ${party} (${from}) → ${to} (${type}).`,
      'dr-failed': ({ code, phrase }) => `Not established: SIP ${code} ${phrase} — technical failure.`,
      'dr-not-connected': ({ code, phrase }) =>
        `Not established: SIP ${code} ${phrase} (normal outcome, not a technical failure).`,
      'pstn-row': ({ party, type, a, b }) =>
        `PSTN row for ${party} (${type}): numbers ${a} and ${b}. Microsoft does not document consistently which number is which side.`,
      'pstn-operator': ({ operator, conn }) =>
        `Operator: ${operator}${conn === 'OperatorConnect' ? ' (Operator Connect)' : ''}.`,
      'entered-aa': ({ name }) => `Auto attendant ${name}.`,
      'aa-result': ({ raw }) => `AA result: “${raw}”.`,
      'entered-cq': ({ name }) => `Call queue ${name}.`,
      'cq-result': ({ raw }) => `Call queue result: “${raw}”.`,
      'aa-to-cq-unconfirmed': () =>
        'AA and CQ are on the same row, but the AA result does not confirm a transfer to the queue.',
      'answered-by': ({ who, talk }) =>
        `Answered by ${who} (Agent Username)${talk === '' ? '' : `, talk time ${talk} s`}.`,
      'answered-unknown': ({ raw }) =>
        `Answered according to the queue result (“${raw}”), but the source names no agent.`,
      'service-answered': ({ who }) => `Voice app ${who} accepted the call — no proof a person answered.`,
      'established-no-human': ({ who }) =>
        `Connection ${who === NOT_GIVEN ? '' : `with ${who} `}established — that does not prove anyone answered.`,
      'missing-leg': ({ from, to }) => `Leg ${from}${from === to ? '' : `–${to}`} is missing from the export.`,
      'transfer-target-unknown': ({ target }) =>
        `Transferred (${wordOf('node', 'en', target).toLowerCase()}); the source does not say to whom.`,
      'unknown-app': ({ guid }) => `Voice app ${guid} appears only as a GUID and is not in the configuration snapshot.`,
      'session-telemetry': ({ from, to }) => `Telemetry session ${from} → ${to} (not a business route).`,
      // The three languages share the key but not the text, and none is derived from another, so a
      // change of meaning here has to be repeated by hand in the Dutch and French blocks. The
      // curly apostrophe in “source’s” is part of the text and does not end the single-quoted
      // string.
      provisional: () => 'Provisional: the call falls inside the source’s known delay; data may still change.',
      // This is an ordinary entry with its own key, not a default: nothing in the table leads an
      // unknown code here. Code that looks up a message has to handle a code without an entry
      // itself.
      insufficient: () => 'Not enough evidence to explain the route.',
    },
    configSignal: {
      'no-snapshot': () => 'No configuration snapshot to compare with.',
      'snapshot-after-call': ({ at }) =>
        `The configuration snapshot (${at}) was taken after this call — the configuration may have changed since.`,
      // The firmest of the configuration messages, as it reports a pair that was found in the
      // snapshot. By contrast, exit-configured only counts exits that exist and calls them a
      // hypothesis: count 3 and name Reception give “3 configured exits from Reception (dashed,
      // hypothesis).” The two should not be worded alike, or a possible route would read as a
      // confirmed one.
      consistent: ({ from, to }) => `${from} → ${to} matches a configured destination.`,
      'not-in-config': ({ from, to }) => `${from} → ${to} is not a destination in the snapshot. Research signal.`,
      'app-not-in-config': ({ name }) => `${name} not found in the configuration snapshot.`,
      'exit-configured': ({ count, name }) =>
        `${count} configured ${plural(count, 'exit', 'exits')} from ${name} (dashed, hypothesis).`,
    },
    hintVia: {
      menu: 'menu',
      operator: 'operator',
      timeout: 'timeout',
      overflow: 'overflow',
      'no-agents': 'no agents',
      default: 'default',
    },
  },
});
