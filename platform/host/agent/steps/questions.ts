import { randomUUID } from 'node:crypto'
import { capitalized } from 'basics/words'
import type { Question, Questionnaire } from 'renderer/bridge'
import { paintPicture } from '../../design/paintPicture'
import { isContact, isPlace, isPrice, isWhen } from '../../design/plan/brief/wholly'
import type { DesignPlan, Translated } from '../../design/plan/DesignPlan'
import { drawingOf } from '../../design/plan/look/drawings'
import { colorsWished, isOfStyle } from '../../design/plan/look/palettes'
import { themeIn } from '../../design/plan/look/themes'
import { motifsIn, planFromMessage } from '../../design/plan/planFromMessage'
import { gathered, spread } from '../../design/plan/texts/groups'
import { designFile } from '../../snapshot/addresses'
import type { Workshop } from '../performStep'
import { withGroups } from '../requests/Edit'
import { rowsOf } from '../requests/readRequest'
import { speechIn } from '../requests/tell'
import { planOf } from './designNow'

/** What a brief may leave open, and what each answer does to the plan. */

type PlanChange = (plan: DesignPlan) => DesignPlan
type Option = readonly [en: string, de: string, change: PlanChange]

interface BriefQuestion {
  readonly title: Translated<string>
  readonly multiSelect?: true
  readonly options: readonly Option[]
  readonly inOwnWords: (said: string) => PlanChange
  /** Its options are shown as pictures. This is said of the last one, which has none yet. */
  readonly note?: Translated<string>
}

/** Words that name nothing that can be drawn change nothing. */
const showing = (said: string): PlanChange => {
  const [motif] = motifsIn(said)
  return (plan) => (motif ? { ...plan, motifs: [motif, ...plan.motifs.filter((each) => each !== motif)] } : plan)
}

/** A style has a feeling of its own. */
const feeling =
  (said: string): PlanChange =>
  (plan) => {
    const { palette = colorsWished(said), display = plan.typefaces.display } = themeIn(said) ?? {}
    return palette && !isOfStyle(plan.palette) ? { ...plan, palette, typefaces: { ...plan.typefaces, display } } : plan
  }

const saying =
  (row: string): PlanChange =>
  (plan) => {
    const given = plan.texts.groups.filter(({ isFiller }) => !isFiller)
    return withGroups(plan, [...given, { page: 0, rows: [capitalized(row)] }])
  }

/** Keeps a place for what the person hasn't said yet. */
const mentioning =
  (en: string, de: string, isSaid: (text: string) => boolean): PlanChange =>
  (plan) =>
    rowsOf(plan).some(({ text }) => isSaid(text)) ? plan : saying(speechIn(plan.texts.language).say(en, de))(plan)

/** A headline that suits what it is for, until the person says more. */
const headed =
  (en: string, de: string): PlanChange =>
  (plan) => ({ ...plan, texts: { ...plan.texts, headline: speechIn(plan.texts.language).say(en, de) } })

const about =
  (said: string): PlanChange =>
  (plan) => {
    const { texts, setup, pages } = plan
    const { language } = texts
    const own = planFromMessage(`${language === 'de' ? 'Ein Design für' : 'A design for'} ${said}`).texts
    const headline = own.isUntitled ? capitalized(said) : own.headline
    const groups = spread([...gathered(texts), ...gathered(own)], language, setup, pages.length)
    return showing(said)({ ...plan, texts: { language, headline, groups } })
  }

const questions: Readonly<Record<string, BriefQuestion>> = {
  /** In manual mode the agent asks about the pictures before it plans. */
  imagery: {
    title: { en: 'What should the pictures show?', de: 'Was sollen die Bilder zeigen?' },
    options: [
      ['A landscape', 'Eine Landschaft', showing('landscape')],
      ['A still life', 'Ein Stillleben', showing('pottery')],
      ['Plants', 'Pflanzen', showing('plants')],
      ['Plain shapes', 'Schlichte Formen', showing('shapes')],
    ],
    inOwnWords: showing,
  },
  /** Asked where the brief doesn't say it, else how it should feel. */
  subject: {
    title: { en: 'What is it about?', de: 'Worum geht es?' },
    options: [
      ['Something new', 'Etwas Neues', headed('Something new', 'Etwas Neues')],
      ['An event', 'Eine Veranstaltung', headed('Save the date', 'Merkt es euch vor')],
      ['An offer', 'Ein Angebot', headed('A good offer', 'Ein gutes Angebot')],
    ],
    inOwnWords: about,
  },
  mood: {
    title: { en: 'How should it feel?', de: 'Wie soll es wirken?' },
    options: [
      ['Calm', 'Ruhig', feeling('calm')],
      ['Bold', 'Kräftig', feeling('bold')],
      ['Warm', 'Warm', feeling('warm')],
    ],
    inOwnWords: feeling,
  },
  mentions: {
    title: { en: 'What has to be on it?', de: 'Was muss darauf stehen?' },
    multiSelect: true,
    options: [
      ['A date and time', 'Datum und Uhrzeit', mentioning('Date and time', 'Datum und Uhrzeit', isWhen)],
      ['A place', 'Ein Ort', mentioning('Place', 'Ort', isPlace)],
      ['A price', 'Ein Preis', mentioning('Price', 'Preis', isPrice)],
      ['A way to get in touch', 'Ein Kontakt', mentioning('Contact', 'Kontakt', isContact)],
    ],
    inOwnWords: saying,
  },
  picture: {
    title: { en: 'Which picture comes closest?', de: 'Welches Bild kommt am nächsten?' },
    options: [
      ['Hills', 'Hügel', showing('hills')],
      ['Vessels', 'Gefäße', showing('pottery')],
      ['An arch', 'Ein Bogen', showing('architecture')],
      ['Something new', 'Etwas Neues', showing('water')],
    ],
    inOwnWords: showing,
    note: {
      en: 'I’ll make this one for you once you have answered.',
      de: 'Das mache ich für dich, sobald du geantwortet hast.',
    },
  },
}

/** In the language of the brief, with pictures in the colours of its design. */
export async function questionnaireFor(
  { design, store }: Workshop,
  about: 'pictures' | 'everything',
): Promise<Questionnaire> {
  const plan = planOf(design)
  const { language, isUntitled } = plan.texts
  const paint = async ([, , change]: Option) => {
    const png = await paintPicture({
      ...drawingOf(change(plan), 0),
      palette: plan.palette,
      ratio: 4 / 3,
      longerSide: 480,
    })
    return { url: designFile(design.id, await store.keepFile({ design: design.id }, png, 'png')) }
  }
  const asked = about === 'pictures' ? ['imagery'] : [isUntitled ? 'subject' : 'mood', 'mentions', 'picture']
  const known = Object.entries(questions).filter(([id]) => asked.includes(id))
  const shown = known.map(async ([id, { title, multiSelect, options, note }]): Promise<Question> => {
    const labels = options.map(([en, de]) => speechIn(language).say(en, de))
    const images = note && [...(await Promise.all(options.slice(0, -1).map(paint))), null]
    const pictures = note && { images, generative: labels.slice(-1), generativeNote: note[language] }
    return { id, title: title[language], ...(multiSelect && { multiSelect }), options: labels, ...pictures }
  })
  return { id: randomUUID(), questions: await Promise.all(shown) }
}

/** What the person chose, or wrote instead. */
export function withAnswer(plan: DesignPlan, question: string, said: string): DesignPlan {
  const { options, inOwnWords } = questions[question] ?? {}
  const [, , change] = options?.find(([en, de]) => en === said || de === said) ?? []
  return (change ?? (said.trim() ? inOwnWords?.(said.trim()) : undefined))?.(plan) ?? plan
}
