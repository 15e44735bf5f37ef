import { randomUUID } from 'node:crypto'
import { capitalized } from 'basics/words'
import type { PayloadOf, Question, Questionnaire } from 'renderer/bridge'
import { motifsIn } from '../../design/motifs'
import { paintPicture } from '../../design/paintPicture'
import type { DesignPlan, Translated } from '../../design/plan/DesignPlan'
import { colorsWished } from '../../design/plan/look/colorsWished'
import { drawingOf } from '../../design/plan/look/drawings'
import { isOfStyle } from '../../design/plan/look/palettes'
import { themeIn } from '../../design/plan/look/themes'
import { planFromMessage } from '../../design/plan/planFromMessage'
import { withGroups } from '../../design/plan/texts/arranged'
import { gathered, spread } from '../../design/plan/texts/groups'
import { designFile } from '../../snapshot/addresses'
import type { Workshop } from '../performStep'
import { bare } from '../requests/grammar'
import type { Asked } from '../Turn'
import { planOf } from './designNow'

/** What a brief may leave open. Whoever writes something instead of choosing is understood in the same way. */
interface BriefQuestion {
  readonly title: Translated<string>
  readonly options: Translated<readonly string[]>
  readonly multiSelect?: true
  /** Its options are shown as pictures. This is said of the last one, which has none yet. */
  readonly note?: Translated<string>
  /** What an answer does to the plan; the place of an option, or -1. */
  readonly heed: (plan: DesignPlan, said: string, option: number) => DesignPlan
}

/** The option that names nothing has a picture like no other's. */
function showing(plan: DesignPlan, said: string, option = -1): DesignPlan {
  const [motif = option < 0 ? undefined : 'ripples'] = motifsIn(said)
  return motif ? { ...plan, motifs: [motif, ...plan.motifs.filter((each) => each !== motif)] } : plan
}

/** A style has a feeling of its own. */
function feeling(plan: DesignPlan, said: string): DesignPlan {
  const { palette = colorsWished(said), display = plan.typefaces.display } = themeIn(said) ?? {}
  return palette && !isOfStyle(plan.palette) ? { ...plan, palette, typefaces: { ...plan.typefaces, display } } : plan
}

/** Keeps a place for what the person hasn't said yet. */
function mentioning(plan: DesignPlan, said: string): DesignPlan {
  const given = plan.texts.groups.filter(({ isFiller }) => !isFiller)
  return withGroups(plan, [...given, { page: 0, rows: [capitalized(bare(said))] }])
}

function about(plan: DesignPlan, said: string, option: number): DesignPlan {
  const { texts, setup, pages } = plan
  const { language } = texts
  if (option >= 0) return { ...plan, texts: { ...texts, headline: said } }
  const own = planFromMessage(`${language === 'de' ? 'Ein Design für' : 'A design for'} ${said}`).texts
  const headline = own.isUntitled ? capitalized(said) : own.headline
  const groups = spread([...gathered(texts), ...gathered(own)], language, setup, pages.length)
  return showing({ ...plan, texts: { language, headline, groups } }, said)
}

const questions: Readonly<Record<string, BriefQuestion>> = {
  /** Asked where the brief doesn't say it, else how it should feel. The options are headlines until the person says more. */
  subject: {
    title: { en: 'What is it about?', de: 'Worum geht es?' },
    options: {
      en: ['Something new', 'Save the date', 'A good offer'],
      de: ['Etwas Neues', 'Merkt es euch vor', 'Ein gutes Angebot'],
    },
    heed: about,
  },
  mood: {
    title: { en: 'How should it feel?', de: 'Wie soll es wirken?' },
    options: { en: ['Calm', 'Bold', 'Warm'], de: ['Ruhig', 'Kräftig', 'Warm'] },
    heed: feeling,
  },
  mentions: {
    title: { en: 'What has to be on it?', de: 'Was muss darauf stehen?' },
    options: {
      en: ['A date and time', 'A place', 'A price', 'A way to get in touch'],
      de: ['Datum und Uhrzeit', 'Ein Ort', 'Ein Preis', 'Ein Kontakt'],
    },
    multiSelect: true,
    heed: mentioning,
  },
  picture: {
    title: { en: 'Which picture comes closest?', de: 'Welches Bild kommt am nächsten?' },
    options: {
      en: ['Hills', 'Vessels', 'An arch', 'Something new'],
      de: ['Hügel', 'Gefäße', 'Ein Bogen', 'Etwas Neues'],
    },
    note: {
      en: 'I’ll make this one for you once you have answered.',
      de: 'Das mache ich für dich, sobald du geantwortet hast.',
    },
    heed: showing,
  },
}

/** Asked before anything is built. Who chooses none of it says so, since a skipped question leaves everything as it was read. */
const wordsAsked = {
  id: 'words',
  title: { en: 'What of this should be on it?', de: 'Was davon soll darauf stehen?' },
  none: { en: 'None of it', de: 'Nichts davon' },
} as const

export type Answers = PayloadOf<'answerQuestionnaire'>['answers']

/** In the language of the brief, with pictures in the colours of its design. */
export async function questionnaireFor({ design, store }: Workshop, { about, unsure }: Asked): Promise<Questionnaire> {
  const plan = planOf(design)
  const { language, isUntitled } = plan.texts
  const paint = async (option: string) => {
    const drawing = drawingOf(showing(plan, option), 0)
    const png = await paintPicture({ ...drawing, palette: plan.palette, ratio: 4 / 3, longerSide: 480 })
    return { url: designFile(design.id, await store.keepFile({ design: design.id }, png, 'png')) }
  }
  const everything = [isUntitled ? 'subject' : 'mood', 'mentions', 'picture']
  const asked = about === 'everything' ? everything : about ? ['picture'] : []
  const known = Object.entries(questions).filter(([id]) => asked.includes(id))
  const shown = known.map(async ([id, { title, multiSelect, options: all, note }]): Promise<Question> => {
    const options = all[language]
    const images = note && [...(await Promise.all(options.slice(0, -1).map(paint))), null]
    const pictures = note && { images, generative: options.slice(-1), generativeNote: note[language] }
    return { id, title: title[language], ...(multiSelect && { multiSelect }), options, ...pictures }
  })
  const { title, none } = wordsAsked
  const words: Question = {
    id: wordsAsked.id,
    title: title[language],
    multiSelect: true,
    options: [...unsure, none[language]],
  }
  return { id: randomUUID(), questions: [...(unsure.length > 0 ? [words] : []), ...(await Promise.all(shown))] }
}

/** What the person wants on the page of all that they were asked about; nothing if they leave it as it was read. */
export function wordsChosen({ questions }: Questionnaire, answers: Answers): readonly string[] | undefined {
  const asked = questions.find(({ id }) => id === wordsAsked.id)
  const chosen = asked && [answers[asked.id] ?? []].flat().filter((said) => asked.options.includes(said))
  return chosen?.length ? chosen : undefined
}

/** What the person chose, or wrote instead. What they want of their own words the plan has already. */
export function withAnswer(plan: DesignPlan, { id, options }: Question, answer: string): DesignPlan {
  const said = answer.trim()
  const option = options.indexOf(answer)
  if (!said || (id === wordsAsked.id && option >= 0)) return plan
  return id === wordsAsked.id ? mentioning(plan, said) : (questions[id]?.heed(plan, said, option) ?? plan)
}
