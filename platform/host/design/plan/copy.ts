import type { PlanTexts } from './DesignPlan'

type Language = PlanTexts['language']

interface Copy {
  readonly kickers: readonly string[]
  readonly eventDetails: readonly string[]
  readonly details: readonly string[]
  readonly action: string
  /** The headline when the message names no subject: that of its job, else the general one. */
  readonly untitled: string
  readonly untitledJobs: Readonly<Record<string, string>>
  /** What a talk goes through, and what a series of posts tells. */
  readonly talk: PlanTexts['points']
  readonly notes: PlanTexts['points']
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
