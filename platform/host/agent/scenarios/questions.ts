/*
 * Turns a plan into question cards, and the answers back into changes of the plan. The cards carry
 * plain strings in the language of the plan, so an answer finds its option again by the id of the
 * question and the label. Each option holds a function that returns a changed copy of the plan,
 * and the answers are applied one after the other. What matches no option is read as the person's
 * own words.
 */
import { type Fact, factsIn, shownFact } from '../../design/plan/brief/factsIn'
import type { DesignPlan, Translated } from '../../design/plan/DesignPlan'
import { colorsWished, isOfStyle, paletteNamed } from '../../design/plan/look/palettes'
import { motifsIn } from '../../design/plan/planFromMessage'
import { copy, isUnnamed, type Occasion, pointsOf } from '../../design/plan/texts/copy'
import { textsFrom } from '../../design/plan/texts/textsFrom'
import type { AgentQuestion } from '../Turn'

type PlanChange = (plan: DesignPlan) => DesignPlan
type Motif = DesignPlan['motifs'][number]

interface Option {
  readonly said: Translated<string>
  /** What the answer does to the plan. */
  readonly change: PlanChange
  /** What its picture shows, where the options have pictures. */
  readonly motif?: Motif
}

interface BriefQuestion {
  readonly id: string
  readonly title: Translated<string>
  readonly multiSelect?: true
  readonly options: readonly Option[]
  /** The last option has no picture yet. */
  readonly note?: Translated<string>
}

/**
 * Moves the motif to the front without doubling it: "hills" on [vessels, hills] gives [hills,
 * vessels].
 */
const showing =
  (motif: Motif): PlanChange =>
  (plan) => ({ ...plan, motifs: [motif, ...plan.motifs.filter((each) => each !== motif)] })

/** A style has a feeling of its own. */
const feeling =
  (palette: string, display: string): PlanChange =>
  (plan) =>
    isOfStyle(plan.palette)
      ? plan
      : { ...plan, palette: paletteNamed(palette), typefaces: { ...plan.typefaces, display } }

const withFacts = (plan: DesignPlan, facts: readonly string[]): DesignPlan => ({
  ...plan,
  texts: { ...plan.texts, facts: [...plan.texts.facts, ...facts] },
})

/** Keeps a place for what the person hasn't said yet. */
const mentioning =
  (fact: Translated<string>, ...kinds: readonly Fact['kind'][]): PlanChange =>
  (plan) => {
    // One of the kinds is enough: a plan that has a time but no date gets no placeholder for "Date
    // and time". Non-breaking spaces become plain ones first, so that `factsIn` reads the fact as
    // it would read typed text.
    const isSaid = plan.texts.facts.some((said) =>
      factsIn(said.replaceAll('\u00a0', ' ')).some(({ kind }) => kinds.includes(kind)),
    )
    return isSaid ? plan : withFacts(plan, [fact[plan.texts.language]])
  }

/** Words that suit what it is for, until the person says more. */
const occasion =
  (made: Occasion): PlanChange =>
  (plan) => {
    const { texts, pages } = plan
    const { kickers, details, action } = copy[texts.language].occasions[made]
    // The points depend on the number of pages less one: a plan of five pages asks for 4, a single
    // page for 0. The headline and the facts stay as they were.
    const points = pointsOf(texts.language, made, pages.length - 1, [])
    return { ...plan, texts: { ...texts, occasion: made, kicker: kickers[0], detail: details[0], action, points } }
  }

const option = (en: string, de: string, change: PlanChange): Option => ({ said: { en, de }, change })
/**
 * Unlike `option`, this also sets `motif`, which is how `questionsFor` tells options with a
 * picture from those without.
 */
const picture = (en: string, de: string, motif: Motif): Option => ({ said: { en, de }, change: showing(motif), motif })

/** In manual mode the agent asks about the pictures before it plans. */
const imagery: BriefQuestion = {
  id: 'imagery',
  title: { en: 'What should the pictures show?', de: 'Was sollen die Bilder zeigen?' },
  options: [
    option('A landscape', 'Eine Landschaft', showing('hills')),
    option('A still life', 'Ein Stillleben', showing('vessels')),
    option('Plants', 'Pflanzen', showing('leaves')),
    option('Plain shapes', 'Schlichte Formen', showing('blocks')),
  ],
}

/** Asked first where the brief doesn't say it. */
const subject: BriefQuestion = {
  id: 'subject',
  title: { en: 'What is it about?', de: 'Worum geht es?' },
  options: [
    option('Something new', 'Etwas Neues', occasion('news')),
    option('An event', 'Eine Veranstaltung', occasion('event')),
    option('An offer', 'Ein Angebot', occasion('offer')),
  ],
}

/**
 * The mood has to stay first, because `questionsFor` takes the first entry off and may put
 * `subject` in its place.
 */
const aboutBrief: readonly BriefQuestion[] = [
  {
    id: 'mood',
    title: { en: 'How should it feel?', de: 'Wie soll es wirken?' },
    options: [
      option('Calm', 'Ruhig', feeling('sea', 'Fraunces')),
      option('Bold', 'Kräftig', feeling('cherry', 'Bricolage Grotesque')),
      option('Warm', 'Warm', feeling('ember', 'Instrument Serif')),
    ],
  },
  {
    id: 'mentions',
    title: { en: 'What has to be on it?', de: 'Was muss darauf stehen?' },
    multiSelect: true,
    options: [
      option(
        'A date and time',
        'Datum und Uhrzeit',
        mentioning({ en: 'Date and time', de: 'Datum und Uhrzeit' }, 'date', 'time'),
      ),
      option('A place', 'Ein Ort', mentioning({ en: 'Place', de: 'Ort' }, 'place', 'address')),
      option('A price', 'Ein Preis', mentioning({ en: 'Price', de: 'Preis' }, 'price')),
      option(
        'A way to get in touch',
        'Ein Kontakt',
        mentioning({ en: 'Contact', de: 'Kontakt' }, 'email', 'website', 'phone'),
      ),
    ],
  },
  {
    id: 'picture',
    title: { en: 'Which picture comes closest?', de: 'Welches Bild kommt am nächsten?' },
    options: [
      picture('Hills', 'Hügel', 'hills'),
      picture('Vessels', 'Gefäße', 'vessels'),
      picture('An arch', 'Ein Bogen', 'arches'),
      option('Something new', 'Etwas Neues', showing('ripples')),
    ],
    note: {
      en: 'I’ll make this one for you once you have answered.',
      de: 'Das mache ich für dich, sobald du geantwortet hast.',
    },
  },
]

/** All there is to ask about a brief, or only what its pictures are to show. */
export const questionsFor = ({ texts }: DesignPlan, asksAll: boolean): readonly AgentQuestion[] => {
  const { language } = texts
  const [mood, ...others] = aboutBrief
  // Three questions at most: a design without a name is asked for its subject instead of its mood,
  // since the subject matters more than the feeling while nobody knows what it is about.
  const questions = asksAll ? [isUnnamed(texts) ? subject : mood, ...others] : [imagery]
  // The functions in `change` stay behind, so a card holds data only. For a question with a note,
  // `motifs` keeps one entry for each option, null where there is no picture, so that both lists
  // line up. For "picture" that is hills, vessels, arches, null, and `generative` has just
  // "Something new".
  return questions.map(({ id, title, multiSelect, options, note }) => ({
    id,
    title: title[language],
    ...(multiSelect && { multiSelect }),
    options: options.map(({ said }) => said[language]),
    ...(note && {
      motifs: options.map(({ motif }) => motif ?? null),
      generative: options.flatMap(({ said, motif }) => (motif ? [] : said[language])),
      generativeNote: note[language],
    }),
  }))
}

interface Answer {
  readonly question: string
  readonly said: string
}

/**
 * Each answer works on the plan that the one before it left, so the order counts: of two answers
 * that choose a motif, the later one ends up in front.
 */
export const withAnswers = (plan: DesignPlan, answers: readonly Answer[]): DesignPlan =>
  answers.reduce((changed, { question, said }) => {
    // The id has to be matched before the label, because "Something new" is an option of both
    // `subject` and `picture` and does something different in each.
    const asked = [imagery, subject, ...aboutBrief].find(({ id }) => id === question)
    // Labels of both languages are accepted, but only letter for letter. A changed label therefore
    // no longer fits answers given to an older card.
    const chosen = asked?.options.find((each) => Object.values(each.said).includes(said))
    return chosen ? chosen.change(changed) : inOwnWords(changed, question, said.trim())
  }, plan)

/**
 * Writes the texts anew around the subject that the person typed. Facts collected so far go before
 * the new ones, and the language stays that of the plan, whatever the answer is written in.
 */
function about(plan: DesignPlan, said: string): DesignPlan {
  const { texts, seed, jobId, pages } = plan
  const brief = `${texts.language === 'de' ? 'Ein Design für' : 'A design for'} ${said}`
  const own = textsFrom(brief, seed, jobId, pages.length)
  // When the texts still have no name, the answer itself becomes the headline with a capital:
  // "harbour run" gives "Harbour run".
  const headline = isUnnamed(own) ? said.charAt(0).toUpperCase() + said.slice(1) : own.headline
  // Motifs from the answer go first, and the set drops the later double of any that the plan had
  // already.
  const motifs = [...new Set([...motifsIn(said), ...plan.motifs])]
  return {
    ...plan,
    motifs,
    texts: { ...own, language: texts.language, headline, facts: [...texts.facts, ...own.facts] },
  }
}

/** What the person wrote instead of choosing: facts, colours, something that can be drawn, or words for the page. */
function inOwnWords(plan: DesignPlan, question: string, said: string): DesignPlan {
  if (question === 'subject' && said) return about(plan, said)
  const facts = factsIn(said).map(shownFact)
  // Recognised facts replace the sentence around them. Only when there are none do the words go on
  // the page as they were typed.
  if (question === 'mentions' && said) return withFacts(plan, facts.length > 0 ? facts : [said])
  const palette = question === 'mood' && colorsWished(said)?.palette
  // Colours count only as an answer about the mood. A style keeps its own palette, and the answer
  // then isn't searched for motifs either.
  if (palette) return isOfStyle(plan.palette) ? plan : { ...plan, palette }
  const [motif] = motifsIn(said)
  return motif ? showing(motif)(plan) : plan
}
