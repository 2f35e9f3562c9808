import { defineMessages } from '../table';

/** Per rule id: what was found, why it matters and what to change. */
export const healthRuleMessages = defineMessages({
  nl: {
    'ra-no-number': {
      title: 'Resource accounts zonder telefoonnummer',
      description:
        'Een resource account zonder LineURI is niet rechtstreeks bereikbaar. Dat is normaal voor geneste auto attendants of call queues die alleen via doorschakeling worden bereikt.',
      recommendation:
        'Controleer of het account bedoeld is als inbelpunt; zo ja, wijs een nummer toe in het Teams Admin Center.',
    },
    'ra-no-license': {
      title: 'Resource accounts zonder licentie',
      description: 'Zonder Teams Phone Resource Account-licentie werkt telefonie op het account niet.',
      recommendation: 'Wijs een Microsoft Teams Phone Resource Account-licentie toe in Microsoft 365.',
    },
    'ra-unlinked': {
      title: 'Resource accounts zonder koppeling',
      description:
        'Deze accounts zijn aan geen enkele auto attendant of call queue gekoppeld; een nummer erop leidt nergens heen.',
      recommendation: 'Koppel het account aan een voice-toepassing of verwijder het als het niet meer gebruikt wordt.',
    },
    'aa-no-ra': {
      title: 'Auto attendants zonder resource account',
      description:
        'Deze auto attendants zijn niet gekoppeld aan een inbelnummer en zijn enkel bereikbaar via een andere flow.',
      recommendation: 'Koppel een resource account met nummer als de attendant rechtstreeks gebeld moet kunnen worden.',
    },
    'cq-no-agents': {
      title: 'Call queues zonder agents',
      description: 'Wachtrijen zonder agents laten bellers wachten tot de timeout- of no-agent-actie ingrijpt.',
      recommendation: 'Voeg agents of een team/groep toe, of stuur de wachtrij om naar een andere bestemming.',
    },
    'cq-dead-end': {
      title: 'Call queues die bellers laten vallen',
      description: 'Bij timeout én bij "geen agents" wordt opgehangen zonder voicemail of doorschakeling.',
      recommendation: 'Stel voor minstens één van beide een doorschakeling of (gedeelde) voicemail in.',
    },
    'users-no-e911': {
      title: 'Gebruikers zonder noodlocatie',
      description:
        'Bij een noodoproep (112) geeft Teams de locatie mee die aan het nummer is toegewezen. Zonder die locatie weten de hulpdiensten mogelijk niet waar de beller is; bij Direct Routing kan de SBC of de carrier de locatie meegeven.',
      recommendation:
        'Wijs een noodlocatie toe aan het nummer in het Teams Admin Center: onder Spraak → Telefoonnummers → Bewerken of, bij Direct Routing, onder Gebruikers → Gebruikers beheren, waar het nummer wordt toegewezen.',
    },
    'users-no-number': {
      title: 'Gebruikers met Enterprise Voice zonder nummer',
      description:
        'Enterprise Voice staat aan maar er is geen LineURI; de gebruiker kan niet bellen via het PSTN en is van buitenaf niet rechtstreeks bereikbaar. Agents van een call queue krijgen wel de oproepen van die wachtrij, en hebben daarvoor Enterprise Voice nodig.',
      recommendation:
        'Wijs een telefoonnummer toe (Set-CsPhoneNumberAssignment), of schakel Enterprise Voice uit voor wie geen agent van een call queue is.',
    },
    'users-no-policy': {
      title: 'Gebruikers zonder voice routing policy',
      description:
        'Bij Direct Routing bepaalt de voice routing policy via welke SBC uitgaande gesprekken lopen; zonder (of met de lege Global) policy kunnen uitgaande gesprekken falen.',
      recommendation: 'Ken een voice routing policy met de juiste PSTN usages toe aan deze gebruikers.',
    },
    'sbc-disabled': {
      title: "SBC's die uitgeschakeld zijn",
      description: 'Een uitgeschakelde SBC krijgt geen gesprekken van Teams, ook al staat hij in voice routes.',
      recommendation: 'Schakel de SBC in (Set-CsOnlinePSTNGateway -Enabled $true) of verwijder hem uit de routes.',
    },
    'sbc-no-options': {
      title: "SBC's zonder SIP OPTIONS",
      description: 'Zonder SIP OPTIONS kan Teams de bereikbaarheid van de SBC niet bewaken.',
      recommendation:
        "Zet SendSipOptions aan op de SBC én in Teams, zodat Teams onbeschikbare SBC's automatisch overslaat.",
    },
    'route-no-gateway': {
      title: 'Voice routes zonder SBC',
      description: 'Een route die naar geen enkele gateway verwijst, kan geen gesprekken afleveren.',
      recommendation: 'Koppel minstens één SBC aan de route.',
    },
    'unassigned-numbers': {
      title: 'Niet-toegewezen telefoonnummers',
      description:
        'Nummers in de tenant die aan geen gebruiker of resource account hangen. Vrije nummers zijn normaal; een groot aantal kan op ongebruikte capaciteit wijzen.',
      recommendation: 'Niets nodig als dit reserve is; overweeg anders om ongebruikte nummers vrij te geven.',
    },
    'broken-refs': {
      title: 'Menu-opties met verbroken verwijzingen',
      description:
        'Menu-opties van auto attendants die verwijzen naar een auto attendant, call queue of gebruiker die niet (meer) bestaat.',
      recommendation:
        'Werk de menu-optie bij of verwijder ze; anders stuurt Teams bellers naar de operator van de attendant, en zonder operator eindigt de oproep.',
    },
    'aa-loop': {
      title: 'Auto attendants die naar zichzelf verwijzen',
      description: 'Een menu-optie die terugkeert naar dezelfde attendant kan bellers in een lus houden.',
      recommendation: 'Controleer of de lus bedoeld is (bv. "herhaal menu"); anders de optie omleiden.',
    },
    'aa-no-after-hours': {
      title: 'Auto attendants met openingsuren maar zonder buiten-uren-flow',
      description:
        'Buiten de openingsuren valt de attendant terug op de standaardflow; bellers horen dan geen "gesloten"-boodschap.',
      recommendation: 'Stel een call flow voor buiten de openingsuren in (bv. mededeling + voicemail).',
    },
  },
  fr: {
    'ra-no-number': {
      title: 'Comptes de ressources sans numéro de téléphone',
      description:
        "Un compte de ressource sans LineURI n'est pas joignable directement. C'est normal pour des standards automatiques ou des files d'attente imbriqués, joints uniquement par transfert.",
      recommendation:
        "Vérifiez si le compte doit servir de point d'entrée ; si oui, attribuez-lui un numéro dans le centre d'administration Teams.",
    },
    'ra-no-license': {
      title: 'Comptes de ressources sans licence',
      description: 'Sans licence Teams Phone Resource Account, la téléphonie ne fonctionne pas sur ce compte.',
      recommendation: 'Attribuez une licence Microsoft Teams Phone Resource Account dans Microsoft 365.',
    },
    'ra-unlinked': {
      title: 'Comptes de ressources non associés',
      description:
        "Ces comptes ne sont associés à aucun standard automatique ni à aucune file d'attente ; un numéro attribué ne mène nulle part.",
      recommendation: "Associez le compte à une application vocale ou supprimez-le s'il n'est plus utilisé.",
    },
    'aa-no-ra': {
      title: 'Standards automatiques sans compte de ressource',
      description:
        "Ces standards automatiques ne sont liés à aucun numéro d'appel et ne sont joignables que via un autre flux.",
      recommendation:
        'Associez un compte de ressource avec numéro si le standard doit pouvoir être appelé directement.',
    },
    'cq-no-agents': {
      title: "Files d'attente sans agents",
      description:
        "Les files sans agents font attendre les appelants jusqu'à ce que l'action de délai ou « aucun agent » intervienne.",
      recommendation: 'Ajoutez des agents ou une équipe/un groupe, ou redirigez la file vers une autre destination.',
    },
    'cq-dead-end': {
      title: "Files d'attente qui abandonnent les appelants",
      description:
        "En cas de délai dépassé et en l'absence d'agents, l'appel est raccroché sans messagerie vocale ni transfert.",
      recommendation: 'Configurez pour au moins l’un des deux un transfert ou une messagerie vocale (partagée).',
    },
    'users-no-e911': {
      title: "Utilisateurs sans emplacement d'urgence",
      description:
        "Lors d'un appel d'urgence (112), Teams transmet l'emplacement attribué au numéro. Sans cet emplacement, les services de secours risquent de ne pas savoir où se trouve l'appelant ; en routage direct, le SBC ou l'opérateur télécom peut fournir la localisation.",
      recommendation:
        "Attribuez un emplacement d'urgence au numéro dans le centre d'administration Teams : sous Voix → Numéros de téléphone → Modifier ou, en routage direct, sous Utilisateurs → Gérer les utilisateurs, là où le numéro est attribué.",
    },
    'users-no-number': {
      title: 'Utilisateurs Enterprise Voice sans numéro',
      description:
        "Enterprise Voice est activé mais aucun LineURI n'est défini ; l'utilisateur ne peut ni appeler via le RTC ni être joint directement de l'extérieur. Les agents d'une file d'attente reçoivent bien les appels de celle-ci, et ont besoin d'Enterprise Voice pour cela.",
      recommendation:
        "Attribuez un numéro de téléphone (Set-CsPhoneNumberAssignment), ou désactivez Enterprise Voice pour ceux qui ne sont pas agents d'une file d'attente.",
    },
    'users-no-policy': {
      title: 'Utilisateurs sans stratégie de routage vocal',
      description:
        'En routage direct, la stratégie de routage vocal détermine par quel SBC passent les appels sortants ; sans stratégie (ou avec la stratégie Global vide), les appels sortants peuvent échouer.',
      recommendation: 'Attribuez à ces utilisateurs une stratégie de routage vocal avec les bonnes utilisations PSTN.',
    },
    'sbc-disabled': {
      title: 'SBC désactivés',
      description: "Un SBC désactivé ne reçoit aucun appel de Teams, même s'il figure dans des itinéraires vocaux.",
      recommendation: 'Activez le SBC (Set-CsOnlinePSTNGateway -Enabled $true) ou retirez-le des itinéraires.',
    },
    'sbc-no-options': {
      title: 'SBC sans SIP OPTIONS',
      description: 'Sans SIP OPTIONS, Teams ne peut pas surveiller la disponibilité du SBC.',
      recommendation:
        'Activez SendSipOptions sur le SBC et dans Teams, afin que Teams ignore automatiquement les SBC indisponibles.',
    },
    'route-no-gateway': {
      title: 'Itinéraires vocaux sans SBC',
      description: 'Un itinéraire qui ne renvoie vers aucune passerelle ne peut acheminer aucun appel.',
      recommendation: "Associez au moins un SBC à l'itinéraire.",
    },
    'unassigned-numbers': {
      title: 'Numéros de téléphone non attribués',
      description:
        'Numéros du tenant qui ne sont liés à aucun utilisateur ni compte de ressource. Des numéros libres sont normaux ; un grand nombre peut indiquer une capacité inutilisée.',
      recommendation: "Rien à faire s'il s'agit d'une réserve ; sinon, envisagez de libérer les numéros inutilisés.",
    },
    'broken-refs': {
      title: 'Options de menu avec références rompues',
      description:
        "Options de menu de standards automatiques qui renvoient vers un standard, une file d'attente ou un utilisateur qui n'existe pas (ou plus).",
      recommendation:
        "Mettez l'option de menu à jour ou supprimez-la ; sinon, Teams transfère les appelants à l'opérateur du standard et, sans opérateur, met fin à l'appel.",
    },
    'aa-loop': {
      title: 'Standards automatiques qui renvoient vers eux-mêmes',
      description: 'Une option de menu qui revient vers le même standard peut faire tourner les appelants en boucle.',
      recommendation: "Vérifiez si la boucle est voulue (p. ex. « répéter le menu ») ; sinon, redirigez l'option.",
    },
    'aa-no-after-hours': {
      title: "Standards automatiques avec heures d'ouverture mais sans flux hors heures",
      description:
        "En dehors des heures d'ouverture, le standard utilise le flux par défaut ; les appelants n'entendent alors aucun message de fermeture.",
      recommendation: "Configurez un flux d'appel hors heures d'ouverture (p. ex. annonce + messagerie vocale).",
    },
  },
  en: {
    'ra-no-number': {
      title: 'Resource accounts without a phone number',
      description:
        'A resource account without a LineURI cannot be dialled directly. That is normal for nested auto attendants or call queues that are only reached by transfer.',
      recommendation:
        'Check whether the account is meant as an entry point; if so, assign a number in the Teams admin center.',
    },
    'ra-no-license': {
      title: 'Resource accounts without a licence',
      description: 'Without a Teams Phone Resource Account licence, calling does not work on the account.',
      recommendation: 'Assign a Microsoft Teams Phone Resource Account licence in Microsoft 365.',
    },
    'ra-unlinked': {
      title: 'Unassociated resource accounts',
      description:
        'These accounts are not associated with any auto attendant or call queue; a number on them leads nowhere.',
      recommendation: 'Associate the account with a voice application, or remove it if it is no longer used.',
    },
    'aa-no-ra': {
      title: 'Auto attendants without a resource account',
      description:
        'These auto attendants are not linked to a dial-in number and can only be reached from another flow.',
      recommendation:
        'Associate a resource account with a number if callers should be able to dial the attendant directly.',
    },
    'cq-no-agents': {
      title: 'Call queues without agents',
      description: 'Queues without agents keep callers waiting until the timeout or no-agent action takes over.',
      recommendation: 'Add agents or a team/group, or redirect the queue to another destination.',
    },
    'cq-dead-end': {
      title: 'Call queues that drop callers',
      description:
        'Both on timeout and when no agents are available, the call is disconnected without voicemail or transfer.',
      recommendation: 'Set a transfer or (shared) voicemail for at least one of the two.',
    },
    'users-no-e911': {
      title: 'Users without an emergency location',
      description:
        'In an emergency call (112), Teams passes on the location that is assigned to the number. Without it, emergency services may not know where the caller is; with Direct Routing, the SBC or the carrier can supply the location.',
      recommendation:
        'Assign an emergency location to the number in the Teams admin center: under Voice → Phone numbers → Edit or, with Direct Routing, under Users → Manage users, where the number is assigned.',
    },
    'users-no-number': {
      title: 'Enterprise Voice users without a number',
      description:
        'Enterprise Voice is enabled but there is no LineURI; the user cannot make PSTN calls or be dialled directly. Agents of a call queue do get its calls, and need Enterprise Voice for them.',
      recommendation:
        'Assign a phone number (Set-CsPhoneNumberAssignment), or disable Enterprise Voice for those who are not agents of a call queue.',
    },
    'users-no-policy': {
      title: 'Users without a voice routing policy',
      description:
        'With Direct Routing, the voice routing policy decides which SBC outbound calls use; without a policy (or with the empty Global one), outbound calls can fail.',
      recommendation: 'Assign these users a voice routing policy with the right PSTN usages.',
    },
    'sbc-disabled': {
      title: 'Disabled SBCs',
      description: 'A disabled SBC gets no calls from Teams, even when it is listed in voice routes.',
      recommendation: 'Enable the SBC (Set-CsOnlinePSTNGateway -Enabled $true) or remove it from the routes.',
    },
    'sbc-no-options': {
      title: 'SBCs without SIP OPTIONS',
      description: 'Without SIP OPTIONS, Teams cannot monitor whether the SBC is reachable.',
      recommendation: 'Enable SendSipOptions on the SBC and in Teams, so Teams automatically skips unavailable SBCs.',
    },
    'route-no-gateway': {
      title: 'Voice routes without an SBC',
      description: 'A route that points to no gateway cannot deliver calls.',
      recommendation: 'Attach at least one SBC to the route.',
    },
    'unassigned-numbers': {
      title: 'Unassigned phone numbers',
      description:
        'Numbers in the tenant that are not attached to any user or resource account. Spare numbers are normal; a large amount may point to unused capacity.',
      recommendation: 'Nothing to do if this is a reserve; otherwise consider releasing unused numbers.',
    },
    'broken-refs': {
      title: 'Menu options with broken references',
      description:
        'Auto attendant menu options that point to an auto attendant, call queue or user that does not exist (any more).',
      recommendation:
        "Update or remove the menu option; otherwise Teams sends callers to the attendant's operator, and ends the call if there is none.",
    },
    'aa-loop': {
      title: 'Auto attendants that point to themselves',
      description: 'A menu option that returns to the same attendant can keep callers in a loop.',
      recommendation: 'Check whether the loop is intended (e.g. "repeat menu"); otherwise redirect the option.',
    },
    'aa-no-after-hours': {
      title: 'Auto attendants with business hours but no after-hours flow',
      description:
        'Outside business hours the attendant falls back to the default flow; callers then hear no "closed" message.',
      recommendation: 'Set up an after-hours call flow (e.g. announcement + voicemail).',
    },
  },
});
