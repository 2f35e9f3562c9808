/*
 * Holds the Dutch, French and English wording for the comparison of Teams gateways with an SBC
 * configuration: the checks, their outcomes, the way a peer was linked and the general notices.
 * The keys come from the unions in record.ts, so the comparison can work with ids alone and leave
 * the words to the language chosen. Entries are fixed strings, save for `missing`, which gets its
 * hosts at call time, and the explanation of the proxies check, which is put together from
 * MS_DR_PROXIES once, while the module loads.
 */
import { defineMessages } from '../../core/messages/table';
import { MS_DR_PROXIES } from '../peers/microsoft';
import type { AlignmentStatus, CheckId, MatchStrategy } from './record';

/**
 * The texts of one language. Its records are keyed by unions, so leaving out an id is a type
 * error: a CheckId added in record.ts needs a title and a why before an object of this type
 * compiles.
 */
export interface AlignmentTexts {
  readonly checks: Readonly<Record<CheckId, { readonly title: string; readonly why: string }>>;
  /**
   * Keyed by the entries of ALIGNMENT_STATUSES. That array sets the order of listing, so the order
   * of the labels here carries no meaning.
   */
  readonly status: Readonly<Record<AlignmentStatus, string>>;
  /**
   * `noPeer` is no strategy: it words the case in which pickPeer finds no candidate and returns an
   * empty object, without `by`. The text for `onlyMicrosoftPeer` can say that the FQDN was not
   * found because pickPeer tries that strategy last, after both host names and the domain have
   * failed.
   */
  readonly matchedBy: Readonly<Record<MatchStrategy | 'noPeer', string>>;
  /**
   * Takes the hosts as one string that is already joined, and puts it behind the label unchanged.
   * An empty string would leave the label with nothing after its colon, so it suits only a list
   * that has hosts.
   */
  readonly missing: (hosts: string) => string;
  readonly teams: string;
  readonly sbc: string;
  /**
   * Words a failure to collect the gateways at all, which rules out any comparison. The status
   * `unknown` is narrower: it belongs to a single check of a gateway that is there.
   */
  readonly gatewayErr: string;
  /**
   * States the limits of comparing files. It has to stay in step with the checks: were one of them
   * to test a live connection, this text would no longer hold.
   */
  readonly disclaimer: string;
}

/** The proxies share their domain, so only the last one is written in full. */
function proxyList(and: string): string {
  // Keeps the first label of every host but the last. For the hosts a.example, b.example and
  // c.example this gives "a" and "b", and with "and" the result reads "a, b and c.example".
  const labels = MS_DR_PROXIES.slice(0, -1).map((host) => host.split('.')[0]);
  // Needs at least two hosts. With one, `labels` is empty and the sentence gets a stray
  // conjunction before the host; with none, `at(-1)` is undefined and is printed as that word.
  return `${labels.join(', ')} ${and} ${MS_DR_PROXIES.at(-1)}`;
}

/**
 * The template strings in it call proxyList while this object is being built, so MS_DR_PROXIES
 * must have its value by then; an import cycle through the peers module could break that. Each
 * language passes its own conjunction. Names of device settings, such as Local Host Name, IP Group
 * and Proxy Set, stay in English in all three languages, so that a reader can find them on the
 * SBC.
 */
export const ALIGN_TEXT = defineMessages<AlignmentTexts>({
  nl: {
    checks: {
      fqdn: {
        title: 'SBC-FQDN',
        why: 'Teams bereikt de SBC op het FQDN van de gateway. AudioCodes zet de Local Host Name van de IP Group in Via en Contact.',
      },
      proxies: {
        title: 'Microsoft-proxy’s',
        why: `Microsoft noemt ${proxyList('en')} als verbindingspunten.`,
      },
      tls: {
        title: 'TLS naar Microsoft op 5061',
        why: 'De signalering van de SBC naar Microsoft gebruikt SIP/TLS naar poort 5061.',
      },
      listenPort: {
        title: 'Luisterpoort SBC',
        why: 'Microsoft roept de SBC aan op de poort die op de Teams-gateway is ingesteld; dat hoort de TLS-poort van de SIP Interface te zijn.',
      },
      options: {
        title: 'SIP OPTIONS',
        why: 'De SBC houdt de verbinding in stand met OPTIONS (keep-alive van de Proxy Set).',
      },
      srtp: {
        title: 'Mediabeveiliging (SRTP)',
        why: 'Teams gebruikt versleutelde media (RTP/SAVP). Het IP Profile van deze IP Group stelt dat in aan de kant van de SBC.',
      },
      bypass: {
        title: 'Media bypass ↔ ICE',
        why: 'Met media bypass verwacht Teams ICE Lite op de SBC (ICE Mode van het IP Profile).',
      },
      enabled: { title: 'Gateway in Teams', why: 'Status van de gateway in de Teams-export.' },
      teamsMode: { title: 'AudioCodes Teams-modus', why: 'Instelling van de IP Group, ter info.' },
      certificate: {
        title: 'Certificaat',
        why: 'Het certificaat zit niet in een ini-export. Geldigheid en naam zijn uit dit bestand niet vast te stellen.',
      },
    },
    status: { match: 'Komt overeen', mismatch: 'Verschil', unknown: 'Niet vast te stellen', info: 'Ter info' },
    matchedBy: {
      localHostName: 'gekoppeld via Local Host Name = FQDN',
      sipGroupName: 'gekoppeld via SIP Group Name = FQDN',
      domain: 'gekoppeld via het domein van het FQDN',
      onlyMicrosoftPeer: 'de enige IP Group met Microsoft-adressen; FQDN niet teruggevonden',
      noPeer: 'geen IP Group gevonden voor dit FQDN',
    },
    // A function, unlike its neighbours, since the hosts differ per peer: "a.example, b.example"
    // becomes "Niet gevonden: a.example, b.example".
    missing: (hosts) => `Niet gevonden: ${hosts}`,
    teams: 'Teams-export',
    sbc: 'SBC-configuratie',
    gatewayErr: 'De Teams-export kon de gateways niet ophalen; vergelijken is niet mogelijk.',
    disclaimer:
      'Vergelijking van configuraties, geen live test. Bereikbaarheid, certificaten en gesprekken zijn uit deze bestanden niet vast te stellen.',
  },
  fr: {
    checks: {
      fqdn: {
        title: 'FQDN du SBC',
        why: 'Teams joint le SBC sur le FQDN de la passerelle. AudioCodes place le Local Host Name de l’IP Group dans Via et Contact.',
      },
      proxies: {
        title: 'Proxys Microsoft',
        why: `Microsoft indique ${proxyList('et')} comme points de connexion.`,
      },
      tls: {
        title: 'TLS vers Microsoft sur 5061',
        why: 'La signalisation du SBC vers Microsoft utilise SIP/TLS vers le port 5061.',
      },
      listenPort: {
        title: 'Port d’écoute du SBC',
        why: 'Microsoft appelle le SBC sur le port défini sur la passerelle Teams ; ce doit être le port TLS de la SIP Interface.',
      },
      options: { title: 'SIP OPTIONS', why: 'Le SBC maintient la connexion avec OPTIONS (keep-alive du Proxy Set).' },
      srtp: {
        title: 'Sécurité des médias (SRTP)',
        why: 'Teams utilise des médias chiffrés (RTP/SAVP). L’IP Profile de cet IP Group le définit côté SBC.',
      },
      bypass: {
        title: 'Media bypass ↔ ICE',
        why: 'Avec le media bypass, Teams attend ICE Lite sur le SBC (ICE Mode de l’IP Profile).',
      },
      enabled: { title: 'Passerelle dans Teams', why: 'État de la passerelle dans l’export Teams.' },
      teamsMode: { title: 'Mode Teams AudioCodes', why: 'Paramètre de l’IP Group, pour information.' },
      certificate: {
        title: 'Certificat',
        why: 'Le certificat ne fait pas partie d’un export ini. Ce fichier ne permet pas d’en déterminer la validité ni le nom.',
      },
    },
    status: { match: 'Concordant', mismatch: 'Différence', unknown: 'Impossible à déterminer', info: 'Pour info' },
    matchedBy: {
      localHostName: 'associé via Local Host Name = FQDN',
      sipGroupName: 'associé via SIP Group Name = FQDN',
      domain: 'associé via le domaine du FQDN',
      onlyMicrosoftPeer: 'le seul IP Group avec des adresses Microsoft ; FQDN introuvable',
      noPeer: 'aucun IP Group trouvé pour ce FQDN',
    },
    // French puts a blank before the colon, which is why the label and its punctuation belong to
    // the language and not to the caller.
    missing: (hosts) => `Introuvable : ${hosts}`,
    teams: 'Export Teams',
    sbc: 'Configuration SBC',
    gatewayErr: 'L’export Teams n’a pas pu collecter les passerelles ; la comparaison est impossible.',
    disclaimer:
      'Comparaison de configurations, pas un test en direct. Ces fichiers ne permettent pas de déterminer la joignabilité, les certificats ni les appels.',
  },
  en: {
    checks: {
      fqdn: {
        title: 'SBC FQDN',
        why: 'Teams reaches the SBC on the gateway FQDN. AudioCodes puts the IP Group Local Host Name in Via and Contact.',
      },
      proxies: {
        title: 'Microsoft proxies',
        why: `Microsoft lists ${proxyList('and')} as connection points.`,
      },
      tls: {
        title: 'TLS to Microsoft on 5061',
        why: 'Signalling from the SBC to Microsoft uses SIP/TLS to port 5061.',
      },
      listenPort: {
        title: 'SBC listening port',
        why: 'Microsoft calls the SBC on the port set on the Teams gateway; it should be the SIP Interface TLS port.',
      },
      options: { title: 'SIP OPTIONS', why: 'The SBC keeps the connection alive with OPTIONS (Proxy Set keep-alive).' },
      srtp: {
        title: 'Media security (SRTP)',
        why: 'Teams uses encrypted media (RTP/SAVP). The IP Profile of this IP Group sets it on the SBC side.',
      },
      bypass: {
        title: 'Media bypass ↔ ICE',
        why: 'With media bypass, Teams expects ICE Lite on the SBC (IP Profile ICE Mode).',
      },
      enabled: { title: 'Gateway in Teams', why: 'State of the gateway in the Teams export.' },
      teamsMode: { title: 'AudioCodes Teams mode', why: 'IP Group setting, for information.' },
      certificate: {
        title: 'Certificate',
        why: 'The certificate is not part of an ini export. Validity and name cannot be determined from this file.',
      },
    },
    status: { match: 'Matches', mismatch: 'Difference', unknown: 'Cannot be determined', info: 'For information' },
    matchedBy: {
      localHostName: 'linked via Local Host Name = FQDN',
      sipGroupName: 'linked via SIP Group Name = FQDN',
      domain: 'linked via the FQDN’s domain',
      onlyMicrosoftPeer: 'the only IP Group with Microsoft addresses; FQDN not found',
      noPeer: 'no IP Group found for this FQDN',
    },
    missing: (hosts) => `Not found: ${hosts}`,
    teams: 'Teams export',
    sbc: 'SBC configuration',
    gatewayErr: 'The Teams export could not collect the gateways; comparison is not possible.',
    disclaimer:
      'Configuration comparison, not a live test. Reachability, certificates and calls cannot be determined from these files.',
  },
});
