/*
 * Holds the stock wording for pages in English and German, as one constant that is looked up by
 * language and then by the kind of text wanted. Nothing here chooses or computes: whoever reads it
 * picks the language, the list and the entry. Both languages fill the same shape with lists of
 * equal length and with the same job ids, so an index or id that works in one works in the other.
 * The compiler checks the shape but not the lengths or ids, so change both languages together.
 */
import type { PlanTexts } from './DesignPlan'

/**
 * Taken from the plan's own type, so the two can't drift apart. As the record below needs an entry
 * for each language, a language added there stops this from compiling until its texts are written.
 */
type Language = PlanTexts['language']

/**
 * Readonly holds for the compiler only: the object is shared by all who import it, so a list
 * changed through a cast would stay changed for later readers.
 */
interface Copy {
  /**
   * Short enough to stand as a line of their own, without a full stop, unlike the details.
   */
  readonly kickers: readonly string[]
  /**
   * These speak of doors and an evening, so they suit only something that people go to.
   */
  readonly eventDetails: readonly string[]
  /**
   * These name no place or time, so they hold for a thing as well as for an event.
   */
  readonly details: readonly string[]
  /**
   * An invitation to come by. The German one speaks to several people, while the app texts there
   * speak to one.
   */
  readonly action: string
  /** The headline when the message names no subject: that of its job, else the general one. */
  readonly untitled: string
  /**
   * Keyed by job id, as the brief rules write it: 'poster-portrait-a2' gives “Save the date”. The
   * type promises a string for any key, but an id that isn't listed, such as 'flyer', gives
   * undefined, and that is when the general headline is needed.
   */
  readonly untitledJobs: Readonly<Record<string, string>>
  /** What a talk goes through, and what a series of posts tells. */
  readonly talk: PlanTexts['points']
  /**
   * Four in each language, in an order that tells: the welcome comes first and the goodbye last,
   * so a new one belongs between them.
   */
  readonly notes: PlanTexts['points']
  /** What an app is good for, and what one sees on its screen. */
  readonly app: PlanTexts['points']
  /**
   * Three in each language, going from the day to the week to the month. There are five app
   * points, so an index that is good for those can run past the end here.
   */
  readonly screens: readonly AppScreen[]
}

/**
 * The words of one screen, which have to agree with each other: “Three small things for today”
 * goes with “Two of three done”. Change a number in one field and look at the others.
 */
export interface AppScreen {
  readonly greeting: string
  readonly subheading: string
  readonly cardTitle: string
  /**
   * Carries the figures that the rest must bear out: at “18 of 24 days” the second week is over,
   * so the footer can call it the best.
   */
  readonly cardDetail: string
  readonly footer: string
}

/** What stands on pages beside the person's own words: calm sentences that fit almost anything and claim nothing. */
export const copy: Readonly<Record<Language, Copy>> = {
  en: {
    kickers: ['A new chapter', 'This season', 'Now open', 'Good to know'],
    eventDetails: ['Doors open early, and the evening is long.', 'Come as you are, and bring someone you like.'],
    details: ['Made with care, a little at a time.', 'Small things, done properly.', 'Good work takes its time.'],
    action: 'Come and see',
    untitled: 'Something new',
    untitledJobs: {
      'photo-book-landscape': 'That summer',
      presentation: 'What if?',
      'card-portrait': 'For you',
      'app-store-screenshots-iphone-6-9': 'Say hello',
      'poster-portrait-a2': 'Save the date',
    },
    app: [
      { title: 'One thing at a time', text: 'The next step, and nothing else.' },
      { title: 'See how far you are', text: 'Progress that you can feel.' },
      { title: 'It fits your day', text: 'A minute is enough.' },
      { title: 'Yours alone', text: 'What you write stays with you.' },
      { title: 'Begin again, anytime', text: 'A missed day is only a day.' },
    ],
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
    ],
    notes: [
      { title: 'Come as you are', text: 'Everything you need is here already. Bring time, and somebody you like.' },
      { title: 'Begin anywhere', text: 'No experience, no hurry. The first try is allowed to be crooked.' },
      { title: 'Take it home', text: 'What you make is yours. We wrap it well and tell you how to keep it.' },
      { title: 'See you there', text: 'Places are few, so that there is room for everybody.' },
    ],
    talk: [
      { title: 'Where we stand', text: 'A clear look at today: what works, what doesn’t, and what people tell us.' },
      {
        title: 'One idea, well made',
        text: 'We keep the part that matters and leave the rest out. That is the whole plan.',
      },
      { title: 'What changes for you', text: 'Less to think about, more time for what you came for.' },
      { title: 'How we get there', text: 'Three steps, each useful by itself. Nothing waits for the last one.' },
      {
        title: 'Small, then better',
        text: 'We begin with a few people, listen closely, and grow from what they need.',
      },
      { title: 'What it takes', text: 'A good team, a quiet room and honest dates.' },
      { title: 'What could go wrong', text: 'We named the risks early, and each has somebody who watches it.' },
      { title: 'What we ask of you', text: 'A yes to begin, and an hour every second week.' },
      { title: 'Let’s begin', text: 'The first step is small. We can take it this week.' },
    ],
  },
  de: {
    kickers: ['Ein neues Kapitel', 'In dieser Saison', 'Jetzt geöffnet', 'Gut zu wissen'],
    eventDetails: ['Früh geöffnet, und der Abend ist lang.', 'Kommt, wie ihr seid, und bringt jemanden mit.'],
    details: [
      'Mit Sorgfalt gemacht, Stück für Stück.',
      'Kleine Dinge, richtig gemacht.',
      'Gute Arbeit braucht ihre Zeit.',
    ],
    action: 'Kommt vorbei',
    untitled: 'Etwas Neues',
    untitledJobs: {
      'photo-book-landscape': 'Jener Sommer',
      presentation: 'Was wäre, wenn?',
      'card-portrait': 'Für dich',
      'app-store-screenshots-iphone-6-9': 'Sag hallo',
      'poster-portrait-a2': 'Merkt es euch vor',
    },
    app: [
      { title: 'Eins nach dem anderen', text: 'Der nächste Schritt, sonst nichts.' },
      { title: 'Sieh, wie weit du bist', text: 'Fortschritt, den man spürt.' },
      { title: 'Passt in deinen Tag', text: 'Eine Minute genügt.' },
      { title: 'Ganz für dich', text: 'Was du schreibst, bleibt bei dir.' },
      { title: 'Jederzeit neu beginnen', text: 'Ein Tag Pause ist nur ein Tag.' },
    ],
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
    ],
    notes: [
      { title: 'Kommt, wie ihr seid', text: 'Alles Nötige ist da. Bringt Zeit mit und jemanden, den ihr mögt.' },
      { title: 'Fangt irgendwo an', text: 'Ohne Vorkenntnisse, ohne Eile. Der erste Versuch darf schief sein.' },
      { title: 'Nehmt es mit', text: 'Was ihr macht, gehört euch. Wir packen es gut ein.' },
      { title: 'Bis bald', text: 'Es gibt wenige Plätze, damit für alle Platz ist.' },
    ],
    talk: [
      { title: 'Wo wir stehen', text: 'Ein klarer Blick auf heute: was gelingt, was nicht, und was man uns sagt.' },
      {
        title: 'Eine Idee, gut gemacht',
        text: 'Wir behalten, was zählt, und lassen den Rest weg. Das ist der ganze Plan.',
      },
      { title: 'Was sich für euch ändert', text: 'Weniger zu bedenken, mehr Zeit für das Eigentliche.' },
      { title: 'Wie wir hinkommen', text: 'Drei Schritte, jeder für sich nützlich.' },
      { title: 'Klein, dann besser', text: 'Wir beginnen mit wenigen, hören zu und wachsen an dem, was sie brauchen.' },
      { title: 'Was es braucht', text: 'Ein gutes Team, einen ruhigen Raum und ehrliche Termine.' },
      { title: 'Was schiefgehen kann', text: 'Die Risiken haben Namen, und jedes hat jemanden, der es im Blick hat.' },
      { title: 'Worum wir bitten', text: 'Ein Ja für den Anfang und eine Stunde alle zwei Wochen.' },
      { title: 'Fangen wir an', text: 'Der erste Schritt ist klein. Er passt in diese Woche.' },
    ],
  },
}
