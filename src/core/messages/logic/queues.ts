import { defineMessages } from '../table';

/** Keyed by the routing methods and actions of Teams; a `queueAction` starts a phrase that its destination ends. */
export const queueMessages = defineMessages({
  nl: {
    routing: {
      Attendant: 'Gelijktijdig',
      Serial: 'Serieel',
      RoundRobin: 'Round robin',
      LongestIdle: 'Langst inactief',
    },
    routingLong: {
      Attendant: 'Attendant (gelijktijdig)',
      Serial: 'Serieel',
      RoundRobin: 'Round robin',
      LongestIdle: 'Langst inactief',
    },
    queueAction: {
      Disconnect: 'ophangen',
      Queue: 'in de wachtrij houden',
      Forward: 'doorschakelen naar',
      Voicemail: 'naar voicemail van',
      SharedVoicemail: 'naar gedeelde voicemail van',
    },
    unknownDestination: 'onbekende bestemming',
  },
  fr: {
    routing: {
      Attendant: 'Simultané',
      Serial: 'Série',
      RoundRobin: 'Tourniquet',
      LongestIdle: 'Inactif le plus longtemps',
    },
    routingLong: {
      Attendant: 'Attendant (simultané)',
      Serial: 'Série',
      RoundRobin: 'Tourniquet (round robin)',
      LongestIdle: 'Inactif le plus longtemps',
    },
    queueAction: {
      Disconnect: 'raccrocher',
      Queue: "garder en file d'attente",
      Forward: 'transférer vers',
      Voicemail: 'vers la messagerie vocale de',
      SharedVoicemail: 'vers la messagerie vocale partagée de',
    },
    unknownDestination: 'destination inconnue',
  },
  en: {
    routing: {
      Attendant: 'Simultaneous',
      Serial: 'Serial',
      RoundRobin: 'Round robin',
      LongestIdle: 'Longest idle',
    },
    routingLong: {
      Attendant: 'Attendant (simultaneous)',
      Serial: 'Serial',
      RoundRobin: 'Round robin',
      LongestIdle: 'Longest idle',
    },
    queueAction: {
      Disconnect: 'disconnect',
      Queue: 'keep waiting in the queue',
      Forward: 'forward to',
      Voicemail: 'to voicemail of',
      SharedVoicemail: 'to shared voicemail of',
    },
    unknownDestination: 'unknown destination',
  },
});
