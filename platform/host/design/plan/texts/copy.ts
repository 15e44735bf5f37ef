import type { Language, PlanTexts, Translated } from '../DesignPlan'

/** What a design is made for, as far as the words of its brief tell. */
export type Occasion =
  | 'event'
  | 'news'
  | 'offer'
  | 'menu'
  | 'voucher'
  | 'hours'
  | 'card'
  | 'keepsake'
  | 'talk'
  | 'search'
  | 'award'
  | 'job'
  | 'notice'
  | 'memory'
  | 'figures'
  | 'quote'
  | 'story'
  | 'thing'

type Point = PlanTexts['points'][number]

interface Wording {
  readonly kickers: readonly string[]
  readonly details: readonly string[]
  readonly action: string
  /** What further pages say, one after the other. The last one closes a series of any length. */
  readonly points: readonly Point[]
}

interface Copy {
  readonly occasions: Readonly<Record<Occasion, Wording>>
  /** Above the facts of an event where each has a page of its own. */
  readonly when: string
  readonly where: string
  readonly price: string
  readonly contact: string
  /** The headline when the message names no subject: that of its job, else the general one. */
  readonly untitled: string
  /** The headline of what only lists things with their prices. */
  readonly menu: string
  /** The same of opening hours. */
  readonly hours: string
  /** Beside what a thing costs less. */
  readonly saving: string
  readonly untitledJobs: Readonly<Record<string, string>>
  /** Below what talks go through, by the word for it. */
  readonly talkLines: Readonly<Record<string, string>>
  /** Below an app's name; then what it is good for, and what one sees on its screen. */
  readonly appLine: string
  readonly app: readonly Point[]
  readonly screens: readonly AppScreen[]
}

export interface AppScreen {
  readonly greeting: string
  readonly subheading: string
  readonly cardTitle: string
  readonly cardDetail: string
  readonly footer: string
}

const points = (...rows: readonly (readonly [title: string, text: string])[]): readonly Point[] =>
  rows.map(([title, text]) => ({ title, text }))

/** What stands on pages beside the person's own words. It fits whatever they make and tells nothing that they didn't. */
export const copy: Translated<Copy> = {
  en: {
    occasions: {
      event: {
        kickers: ['You’re invited', 'Join us', 'Save the date'],
        details: ['We look forward to seeing you.', 'It would be lovely to see you there.'],
        action: 'See you there',
        points: points(
          ['Come along', 'It’s better together.'],
          ['Tell a friend', 'Send this to somebody who would like to come.'],
          ['Any questions?', 'Just ask us.'],
          ['See you there', 'We look forward to it.'],
        ),
      },
      news: {
        kickers: ['New', 'Here it is', 'Introducing'],
        details: ['Have a look.', 'Take a first look.'],
        action: 'Find out more',
        points: points(
          ['Here it is', 'Take a first look.'],
          ['Look closer', 'The details are worth it.'],
          ['What is it for?', 'For you, and for whoever you think of right now.'],
          ['Pass it on', 'Send this to somebody who should know.'],
          ['What do you think?', 'Tell us.'],
        ),
      },
      offer: {
        kickers: ['Don’t miss it', 'For you'],
        details: ['Come and have a look.', 'Take your time, and take a look.'],
        action: 'Find out more',
        points: points(
          ['Have a look', 'There may be something for you.'],
          ['Tell a friend', 'Send this to somebody who would like it.'],
          ['See you soon', 'We look forward to it.'],
        ),
      },
      menu: {
        kickers: ['What we have', 'Take your pick'],
        details: ['Just ask us.', 'Not sure? Just ask us.'],
        action: 'Take your pick',
        points: points(['Not sure?', 'Just ask us.'], ['See you soon', 'We look forward to it.']),
      },
      voucher: {
        kickers: ['Gift voucher'],
        details: ['For something that you like.'],
        action: 'Choose something nice',
        points: points(['Choose something nice', 'We look forward to seeing you.']),
      },
      hours: {
        kickers: ['Come on in'],
        details: ['See you soon.'],
        action: 'See you soon',
        points: points(['See you soon', 'We look forward to it.']),
      },
      card: {
        kickers: ['Hello'],
        details: ['Let’s talk.', 'Get in touch.'],
        action: 'Let’s talk',
        points: points(['Let’s talk', 'Get in touch.']),
      },
      keepsake: {
        kickers: ['With love', 'Just because'],
        details: ['Thinking of you.', 'I’m glad you’re there.'],
        action: 'With love',
        points: points(
          ['How it began', 'The first of many.'],
          ['On the way', 'One picture after the other.'],
          ['Remember?', 'Just like that.'],
          ['All of us', 'Together, for once.'],
          ['And then', 'There is always one more.'],
          ['Until next time', 'To be continued.'],
        ),
      },
      talk: {
        kickers: ['An overview', 'The idea in short'],
        details: ['The idea, the plan and the next step.'],
        action: 'Let’s begin',
        points: points(
          ['The problem', 'What is hard today, and for whom.'],
          ['The idea', 'In one sentence that everybody remembers.'],
          ['How it works', 'From the first step to the last.'],
          ['Who it’s for', 'The people who need it most.'],
          ['Why now', 'What has changed, and why it matters.'],
          ['The plan', 'What comes first, and what can wait.'],
          ['What it takes', 'Time, people and money.'],
          ['What could go wrong', 'And what we would do then.'],
          ['The next step', 'What we ask of you today.'],
        ),
      },
      search: {
        kickers: ['Have you seen anything?', 'Please help'],
        details: ['Please tell us if you have seen anything.'],
        action: 'Please get in touch',
        points: points(
          ['Have you seen anything?', 'Every hint helps.'],
          ['Please pass it on', 'The more people know, the better.'],
        ),
      },
      award: {
        kickers: ['Certificate'],
        details: ['Well done.'],
        action: 'Well done',
        points: points(['Well done', 'We are proud of you.']),
      },
      job: {
        kickers: ['Join our team', 'Work with us'],
        details: ['We look forward to hearing from you.'],
        action: 'Apply now',
        points: points(
          ['What you do', 'Something that matters, with people you like.'],
          ['What we offer', 'A good team, and time for what counts.'],
          ['Apply now', 'We look forward to hearing from you.'],
        ),
      },
      notice: {
        kickers: ['Please note'],
        details: ['Thank you.'],
        action: 'Thank you',
        points: points(['Please note', 'Thank you for your patience.'], ['See you soon', 'Thank you.']),
      },
      memory: {
        kickers: ['In loving memory'],
        details: ['With love, and with thanks.'],
        action: 'With love',
        points: points(['With us still', 'In all that we remember.'], ['Thank you', 'For every year.']),
      },
      figures: {
        kickers: ['In numbers'],
        details: ['See for yourself.'],
        action: 'See for yourself',
        points: points(['In numbers', 'See for yourself.'], ['What do you think?', 'Tell us.']),
      },
      quote: {
        kickers: ['Words to keep'],
        details: ['Pass it on.'],
        action: 'Pass it on',
        points: points(['Pass it on', 'Send this to somebody who needs it today.']),
      },
      story: {
        kickers: ['A closer look', 'Good to know', 'Have you ever wondered?'],
        details: ['Here is the story.', 'Have a look.'],
        action: 'Read on',
        points: points(
          ['It starts here', 'Every story has a beginning.'],
          ['Step by step', 'One thing after the other.'],
          ['Look closely', 'It’s the small things that make the difference.'],
          ['And then?', 'Then it comes together.'],
          ['Pass it on', 'Keep this for later, or send it to a friend.'],
          ['What would you like to know?', 'Ask us. We have more to tell.'],
        ),
      },
      thing: {
        kickers: ['Take a look', 'Here it is', 'A closer look'],
        details: ['See for yourself.', 'The details are worth a closer look.'],
        action: 'Find out more',
        points: points(
          ['Look closer', 'The details are worth it.'],
          ['From every side', 'One look is not enough.'],
          ['Made to be used', 'Every day, or now and then.'],
          ['Pass it on', 'Send this to somebody who would like it.'],
          ['What do you think?', 'Tell us.'],
        ),
      },
    },
    when: 'When',
    where: 'Where',
    price: 'What it costs',
    contact: 'Get in touch',
    untitled: 'Something new',
    menu: 'Menu',
    hours: 'Opening hours',
    saving: 'Don’t miss it.',
    untitledJobs: {
      'photo-book-landscape': 'That summer',
      presentation: 'What if?',
      'card-portrait': 'For you',
      'app-store-screenshots-iphone-6-9': 'Say hello',
      'poster-portrait-a2': 'Save the date',
    },
    talkLines: {
      problem: 'What is hard today, and for whom.',
      solution: 'What we do about it, in one sentence.',
      product: 'What it does, and how it feels to use.',
      market: 'Who needs it, and how many they are.',
      competition: 'What else there is, and what we do differently.',
      'business model': 'Who pays, for what, and how often.',
      pricing: 'What it costs, and what is in it.',
      traction: 'What has happened so far.',
      team: 'Who we are, and why we do this.',
      roadmap: 'What comes next, and when.',
      ask: 'What we need, and what comes of it.',
      results: 'What we have reached, in numbers.',
      hiring: 'Who is to join us, and when.',
      budget: 'What there is, and what it goes to.',
      goals: 'What we want to reach, and by when.',
      'next steps': 'Who does what, and by when.',
    },
    appLine: 'Made for every day.',
    app: points(
      ['One thing at a time', 'The next step, and nothing else.'],
      ['See how far you are', 'Progress that you can feel.'],
      ['It fits your day', 'A minute is enough.'],
      ['Clear at a glance', 'What matters comes first.'],
      ['Begin again, anytime', 'A missed day is only a day.'],
    ),
    screens: [
      {
        greeting: 'Good morning',
        subheading: 'Three small things for today',
        cardTitle: 'Today',
        cardDetail: 'Two of three done',
        footer: 'Next at 9 o’clock',
      },
      {
        greeting: 'This week',
        subheading: 'Calm, and on time',
        cardTitle: 'Up next',
        cardDetail: 'Thursday, 20 minutes',
        footer: 'Friday is free',
      },
      {
        greeting: 'Your month',
        subheading: 'A little more than last time',
        cardTitle: 'Since the first',
        cardDetail: '18 of 24 days',
        footer: 'Your best week: the second',
      },
      {
        greeting: 'Well done',
        subheading: 'That was all for today',
        cardTitle: 'This evening',
        cardDetail: 'Three of three done',
        footer: 'Tomorrow begins at 9 o’clock',
      },
      {
        greeting: 'Your plan',
        subheading: 'It can change whenever you do',
        cardTitle: 'Still open',
        cardDetail: 'Five of ten done',
        footer: 'Nothing is late',
      },
      {
        greeting: 'Your year',
        subheading: 'One month after the other',
        cardTitle: 'So far',
        cardDetail: 'Eight of ten reached',
        footer: 'Your best month: May',
      },
    ],
  },
  de: {
    occasions: {
      event: {
        kickers: ['Ihr seid eingeladen', 'Seid dabei', 'Merkt es euch vor'],
        details: ['Wir freuen uns auf euch.', 'Schön, wenn ihr kommt.'],
        action: 'Bis bald',
        points: points(
          ['Kommt vorbei', 'Zusammen ist es schöner.'],
          ['Sagt es weiter', 'Schickt es jemandem, der gern dabei wäre.'],
          ['Noch Fragen?', 'Fragt uns einfach.'],
          ['Bis bald', 'Wir freuen uns darauf.'],
        ),
      },
      news: {
        kickers: ['Neu', 'Da ist es'],
        details: ['Schaut es euch an.', 'Ein erster Blick.'],
        action: 'Mehr erfahren',
        points: points(
          ['Da ist es', 'Ein erster Blick.'],
          ['Schaut genauer hin', 'Die Einzelheiten lohnen sich.'],
          ['Für wen?', 'Für euch, und für alle, an die ihr gerade denkt.'],
          ['Sagt es weiter', 'Schickt es jemandem, der davon wissen sollte.'],
          ['Was meint ihr?', 'Sagt es uns.'],
        ),
      },
      offer: {
        kickers: ['Nicht verpassen', 'Für euch'],
        details: ['Kommt und schaut euch um.', 'Ein Blick lohnt sich.'],
        action: 'Schaut vorbei',
        points: points(
          ['Schaut euch um', 'Vielleicht ist etwas für euch dabei.'],
          ['Sagt es weiter', 'Schickt es jemandem, dem es gefällt.'],
          ['Bis bald', 'Wir freuen uns darauf.'],
        ),
      },
      menu: {
        kickers: ['Das gibt es bei uns', 'Sucht euch etwas aus'],
        details: ['Fragt uns gern.'],
        action: 'Sucht euch etwas aus',
        points: points(['Unentschlossen?', 'Fragt uns gern.'], ['Bis bald', 'Wir freuen uns darauf.']),
      },
      voucher: {
        kickers: ['Gutschein'],
        details: ['Für etwas, das dir gefällt.'],
        action: 'Such dir etwas Schönes aus',
        points: points(['Such dir etwas Schönes aus', 'Wir freuen uns auf dich.']),
      },
      hours: {
        kickers: ['Kommt herein'],
        details: ['Bis bald.'],
        action: 'Bis bald',
        points: points(['Bis bald', 'Wir freuen uns darauf.']),
      },
      card: {
        kickers: ['Hallo'],
        details: ['Sprechen wir.', 'Ich freue mich auf Ihre Nachricht.'],
        action: 'Sprechen wir',
        points: points(['Sprechen wir', 'Ich freue mich auf Ihre Nachricht.']),
      },
      keepsake: {
        kickers: ['Von Herzen', 'Einfach so'],
        details: ['Ich denke an dich.', 'Schön, dass es dich gibt.'],
        action: 'Von Herzen',
        points: points(
          ['Wie es begann', 'Das erste von vielen.'],
          ['Unterwegs', 'Ein Bild nach dem anderen.'],
          ['Weißt du noch?', 'Genau so.'],
          ['Wir alle', 'Einmal alle zusammen.'],
          ['Und dann', 'Eins geht immer noch.'],
          ['Bis zum nächsten Mal', 'Fortsetzung folgt.'],
        ),
      },
      talk: {
        kickers: ['Ein Überblick', 'Die Idee in Kürze'],
        details: ['Die Idee, der Plan und der nächste Schritt.'],
        action: 'Fangen wir an',
        points: points(
          ['Das Problem', 'Was heute schwer ist, und für wen.'],
          ['Die Idee', 'In einem Satz, den man sich merkt.'],
          ['So geht es', 'Vom ersten Schritt bis zum letzten.'],
          ['Für wen', 'Die Menschen, die es am meisten brauchen.'],
          ['Warum jetzt', 'Was sich geändert hat, und warum es zählt.'],
          ['Der Plan', 'Was zuerst kommt, und was warten kann.'],
          ['Was es braucht', 'Zeit, Menschen und Geld.'],
          ['Was schiefgehen kann', 'Und was wir dann tun.'],
          ['Der nächste Schritt', 'Worum wir heute bitten.'],
        ),
      },
      search: {
        kickers: ['Wer hat etwas gesehen?', 'Bitte helft mit'],
        details: ['Bitte meldet euch, wenn ihr etwas gesehen habt.'],
        action: 'Bitte meldet euch',
        points: points(
          ['Wer hat etwas gesehen?', 'Jeder Hinweis hilft.'],
          ['Bitte weitersagen', 'Je mehr davon wissen, desto besser.'],
        ),
      },
      award: {
        kickers: ['Urkunde'],
        details: ['Gut gemacht.'],
        action: 'Gut gemacht',
        points: points(['Gut gemacht', 'Wir sind stolz auf dich.']),
      },
      job: {
        kickers: ['Komm in unser Team', 'Arbeite mit uns'],
        details: ['Wir freuen uns auf deine Nachricht.'],
        action: 'Jetzt bewerben',
        points: points(
          ['Was du tust', 'Etwas, das zählt, mit Menschen, die du magst.'],
          ['Was wir bieten', 'Ein gutes Team und Zeit für das Wesentliche.'],
          ['Jetzt bewerben', 'Wir freuen uns auf deine Nachricht.'],
        ),
      },
      notice: {
        kickers: ['Bitte beachten'],
        details: ['Danke.'],
        action: 'Danke',
        points: points(['Bitte beachten', 'Danke für eure Geduld.'], ['Bis bald', 'Danke.']),
      },
      memory: {
        kickers: ['In liebevoller Erinnerung'],
        details: ['In Liebe und Dankbarkeit.'],
        action: 'In Liebe',
        points: points(['Noch immer bei uns', 'In allem, woran wir uns erinnern.'], ['Danke', 'Für jedes Jahr.']),
      },
      figures: {
        kickers: ['In Zahlen'],
        details: ['Seht selbst.'],
        action: 'Seht selbst',
        points: points(['In Zahlen', 'Seht selbst.'], ['Was meint ihr?', 'Sagt es uns.']),
      },
      quote: {
        kickers: ['Zum Merken'],
        details: ['Zum Weitersagen.'],
        action: 'Weitersagen',
        points: points(['Weitersagen', 'Schickt es jemandem, der es heute braucht.']),
      },
      story: {
        kickers: ['Genauer hingeschaut', 'Gut zu wissen'],
        details: ['Hier ist die Geschichte.', 'Schaut es euch an.'],
        action: 'Weiterlesen',
        points: points(
          ['Hier fängt es an', 'Jede Geschichte hat einen Anfang.'],
          ['Schritt für Schritt', 'Eins nach dem anderen.'],
          ['Genau hinsehen', 'Es sind die kleinen Dinge, die den Unterschied machen.'],
          ['Und dann?', 'Dann fügt es sich zusammen.'],
          ['Sagt es weiter', 'Hebt es auf, oder schickt es Freunden.'],
          ['Was möchtet ihr wissen?', 'Fragt uns. Wir haben noch mehr zu erzählen.'],
        ),
      },
      thing: {
        kickers: ['Schaut mal', 'Da ist es'],
        details: ['Seht selbst.', 'Die Einzelheiten lohnen einen zweiten Blick.'],
        action: 'Mehr erfahren',
        points: points(
          ['Genauer hinsehen', 'Die Einzelheiten lohnen sich.'],
          ['Von allen Seiten', 'Ein Blick ist nicht genug.'],
          ['Zum Benutzen da', 'Jeden Tag oder ab und zu.'],
          ['Sagt es weiter', 'Schickt es jemandem, dem es gefällt.'],
          ['Was meint ihr?', 'Sagt es uns.'],
        ),
      },
    },
    when: 'Wann',
    where: 'Wo',
    price: 'Was es kostet',
    contact: 'Kontakt',
    untitled: 'Etwas Neues',
    menu: 'Karte',
    hours: 'Öffnungszeiten',
    saving: 'Nicht verpassen.',
    untitledJobs: {
      'photo-book-landscape': 'Jener Sommer',
      presentation: 'Was wäre, wenn?',
      'card-portrait': 'Für dich',
      'app-store-screenshots-iphone-6-9': 'Sag hallo',
      'poster-portrait-a2': 'Merkt es euch vor',
    },
    talkLines: {
      problem: 'Was heute schwer ist, und für wen.',
      lösung: 'Was wir dagegen tun, in einem Satz.',
      produkt: 'Was es kann und wie es sich anfühlt.',
      markt: 'Wer es braucht, und wie viele das sind.',
      wettbewerb: 'Was es sonst gibt und was wir anders machen.',
      geschäftsmodell: 'Wer zahlt, wofür und wie oft.',
      preise: 'Was es kostet und was drin ist.',
      team: 'Wer wir sind und warum wir das tun.',
      plan: 'Was als Nächstes kommt, und wann.',
      ergebnisse: 'Was wir erreicht haben, in Zahlen.',
      budget: 'Was da ist und wohin es geht.',
      ziele: 'Was wir erreichen wollen, und bis wann.',
      'nächste schritte': 'Wer was macht, und bis wann.',
    },
    appLine: 'Für jeden Tag gemacht.',
    app: points(
      ['Eins nach dem anderen', 'Der nächste Schritt, sonst nichts.'],
      ['Sieh, wie weit du bist', 'Fortschritt, den man spürt.'],
      ['Passt in deinen Tag', 'Eine Minute genügt.'],
      ['Klar auf einen Blick', 'Was zählt, kommt zuerst.'],
      ['Jederzeit neu beginnen', 'Ein Tag Pause ist nur ein Tag.'],
    ),
    screens: [
      {
        greeting: 'Guten Morgen',
        subheading: 'Drei kleine Dinge für heute',
        cardTitle: 'Heute',
        cardDetail: 'Zwei von drei erledigt',
        footer: 'Weiter um 9 Uhr',
      },
      {
        greeting: 'Diese Woche',
        subheading: 'In Ruhe und pünktlich',
        cardTitle: 'Als Nächstes',
        cardDetail: 'Donnerstag, 20 Minuten',
        footer: 'Freitag ist frei',
      },
      {
        greeting: 'Dein Monat',
        subheading: 'Etwas mehr als zuletzt',
        cardTitle: 'Seit dem Ersten',
        cardDetail: '18 von 24 Tagen',
        footer: 'Deine beste Woche: die zweite',
      },
      {
        greeting: 'Gut gemacht',
        subheading: 'Das war alles für heute',
        cardTitle: 'Heute Abend',
        cardDetail: 'Drei von drei erledigt',
        footer: 'Morgen geht es um 9 Uhr los',
      },
      {
        greeting: 'Dein Plan',
        subheading: 'Er ändert sich, wenn du willst',
        cardTitle: 'Noch offen',
        cardDetail: 'Fünf von zehn erledigt',
        footer: 'Nichts ist überfällig',
      },
      {
        greeting: 'Dein Jahr',
        subheading: 'Ein Monat nach dem anderen',
        cardTitle: 'Bisher',
        cardDetail: 'Acht von zehn erreicht',
        footer: 'Dein bester Monat: Mai',
      },
    ],
  },
}

/** Whether the agent wrote this title of a further page. */
export const isAgentsTitle = (title: string): boolean =>
  Object.values(copy).some(({ occasions, when, where, price }) =>
    [
      when,
      where,
      price,
      ...Object.values(occasions).flatMap(({ points }) => points.map((point) => point.title)),
    ].includes(title),
  )

/** Headlines that only keep the place of what the person hasn't said yet. */
export const isUnnamed = ({ language, headline }: Pick<PlanTexts, 'language' | 'headline'>): boolean =>
  [copy[language].untitled, ...Object.values(copy[language].untitledJobs)].includes(headline)

const offering =
  /(?<!\p{L})(?:2 for 1|two for one|buy one|sale|offers?|discount|deal|rabatt|angebote?|\p{L}{0,20}(?:schlussverkauf|ausverkauf|räumungsverkauf|rabatt))(?!\p{L})|\d ?% (?:off|auf)(?!\p{L})/iu

const mourning =
  /(?<!\p{L})(?:funerals?|memorial (?:service|card|programme)|in (?:loving )?memory|obituar(?:y|ies)|condolences?|trauer\p{L}*|beerdigung\p{L}*|beisetzung\p{L}*|beileid\p{L}*|todesanzeige|in (?:liebevoller |stiller )?erinnerung an)(?!\p{L})/iu

const occasionWords: readonly (readonly [occasion: Occasion, words: RegExp])[] = [
  ['offer', offering],
  [
    'news',
    /(?<!\p{L})(?:launch(?:es|ing)?|announc\w*|introduc\w*|out now|new|opening(?! hours)|neue[nrs]?|eröffn\w*|start(?:et)?)(?!\p{L})/iu,
  ],
  [
    'story',
    /(?<!\p{L})(?:how|why|what|where|(?:our|my|your) story|story (?:of|behind)|lived|wie|warum|weshalb|was|geschichte)(?!\p{L})/iu,
  ],
]

/** What it's for whatever day it names. */
const clearWords: readonly (readonly [occasion: Occasion, words: RegExp])[] = [
  [
    'search',
    /(?<!\p{L})(?:(?:lost|missing) (?:(?:my|our|the) )?(?:cat|dog|pet|tortoise|rabbit|parrot|budgie|hamster|keys?|ring|bag|wallet|phone|glasses|umbrella|scarf|teddy|bike|person)|last seen|vermisst\p{L}*|entlaufen\p{L}*|entflogen\p{L}*|zuletzt gesehen)(?!\p{L})/iu,
  ],
  [
    'job',
    /(?<!\p{L})(?:job (?:ad|advert|offer|posting|opening)s?|hiring|vacanc(?:y|ies)|(?:we[’']?(?:re| are) looking for|wir suchen)(?! (?:an? |some |eine?n? )?(?:posters?|flyers?|designs?|posts?|logos?|cards?|signs?|banners?|plakat|schild)(?!\p{L}))|join our team|stellenanzeigen?|jobangebote?|verstärkung|aushilfen?)(?!\p{L})/iu,
  ],
  ['award', /(?<!\p{L})(?:certificates?|awards?|diplomas?|urkunden?|\p{L}*zertifikate?)(?!\p{L})/iu],
  [
    'notice',
    /(?<!\p{L})(?:out of (?:order|service)|turned off|abgestellt|gesperrt|(?:is|are|be|we[’']?re) closed|no (?:parking|smoking|dogs|entry)|wet paint|reserved for|reserviert für|reminder(?=:| (?:post|card|sign|poster))|erinnerung(?=:)|keep (?:clear|closed|out|off)|do not|(?:notice|sign|poster|aushang|schild|plakat)(?!\p{L}).{0,80}[,.:!] ?(?:please|bitte) (?!make|use (?!the)|design|in |with |mach|gestalt|mit )\p{L}+ \p{L}+|außer betrieb|geschlossen|parken verboten|kein durchgang|nicht (?:betreten|parken|rauchen))(?!\p{L})/iu,
  ],
  [
    'news',
    /(?<!\p{L})(?:flatmates?|room(?:mates?| to let)|(?:for|to) rent|real estate|\d[ -](?:room|bed(?:room)?|zimmer)s?(?:[ -]\p{L}+)?|mitbewohner\p{L}*|nachmieter\p{L}*|zu (?:vermieten|verkaufen|verschenken)|available (?:from|now)|in stores?(?= (?:from|now|on))|ab sofort|erhältlich|im handel|born|geboren)(?!\p{L})/iu,
  ],
  ['quote', /(?<!\p{L})(?:quotes?(?: post| card| of the day)?|zitate?|sprüche?|spruch)(?!\p{L})/iu],
]

const occasionOfJob: Readonly<Record<string, Occasion>> = {
  presentation: 'talk',
  'photo-book-landscape': 'keepsake',
  'card-portrait': 'keepsake',
  'business-card-landscape': 'card',
  'invitation-portrait': 'event',
  'gift-certificate-landscape': 'voucher',
  'sticker-square': 'thing',
}

/** Whoever names a day or an hour has people come, if not for less money. */
export const occasionOf = (message: string, hasDate: boolean, jobId = ''): Occasion =>
  (mourning.test(message) ? 'memory' : undefined) ??
  // A card that names a day invites.
  (hasDate && jobId === 'card-portrait' ? 'event' : occasionOfJob[jobId]) ??
  clearWords.find(([, words]) => words.test(message))?.[0] ??
  (hasDate && !offering.test(message)
    ? 'event'
    : (occasionWords.find(([, words]) => words.test(message))?.[0] ?? 'thing'))

/** As many points as a series has pages after the first, with the closing one at its end; the others wait behind it. */
export function pointsOf(
  language: Language,
  occasion: Occasion,
  count: number,
  own: readonly Point[],
): readonly Point[] {
  const { points } = copy[language].occasions[occasion]
  const closing = points.at(-1)!
  const others = points.slice(0, -1)
  const room = Math.max(0, count - own.length - 1)
  return own.length >= count && count > 0
    ? [...own, ...points]
    : [...own, ...others.slice(0, room), closing, ...others.slice(room)]
}
