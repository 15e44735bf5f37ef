import { randomUUID } from 'node:crypto'
import { capitalized } from 'basics/words'
import type { Question, Questionnaire } from 'renderer/bridge'
import type { Motif } from '../../design/motifs'
import { paintPicture } from '../../design/paintPicture'
import { isContact, isPlace, isPrice, isWhen } from '../../design/plan/brief/wholly'
import type { DesignPlan, Translated } from '../../design/plan/DesignPlan'
import { colorsWished, isOfStyle, paletteNamed } from '../../design/plan/look/palettes'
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
type Option = readonly [en: string, de: string, change: PlanChange, motif?: Motif]

interface BriefQuestion {
  readonly title: Translated<string>
  readonly multiSelect?: true
  readonly options: readonly Option[]
  /** Its options are shown as pictures. This is said of one that has none yet. */
  readonly note?: Translated<string>
}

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

const withRow = (plan: DesignPlan, row: string): DesignPlan => {
  const given = plan.texts.groups.filter(({ isFiller }) => !isFiller)
  return withGroups(plan, [...given, { page: 0, rows: [row] }])
}

/** Keeps a place for what the person hasn't said yet. */
const mentioning =
  (en: string, de: string, isSaid: (text: string) => boolean): PlanChange =>
  (plan) =>
    rowsOf(plan).some(({ text }) => isSaid(text)) ? plan : withRow(plan, speechIn(plan.texts.language).say(en, de))

/** A headline that suits what it is for, until the person says more. */
const headed =
  (en: string, de: string): PlanChange =>
  (plan) => ({ ...plan, texts: { ...plan.texts, headline: speechIn(plan.texts.language).say(en, de) } })

const questions: Readonly<Record<string, BriefQuestion>> = {
  /** In manual mode the agent asks about the pictures before it plans. */
  imagery: {
    title: { en: 'What should the pictures show?', de: 'Was sollen die Bilder zeigen?' },
    options: [
      ['A landscape', 'Eine Landschaft', showing('hills')],
      ['A still life', 'Ein Stillleben', showing('vessels')],
      ['Plants', 'Pflanzen', showing('leaves')],
      ['Plain shapes', 'Schlichte Formen', showing('blocks')],
    ],
  },
  /** Asked where the brief doesn't say it, else how it should feel. */
  subject: {
    title: { en: 'What is it about?', de: 'Worum geht es?' },
    options: [
      ['Something new', 'Etwas Neues', headed('Something new', 'Etwas Neues')],
      ['An event', 'Eine Veranstaltung', headed('Save the date', 'Merkt es euch vor')],
      ['An offer', 'Ein Angebot', headed('A good offer', 'Ein gutes Angebot')],
    ],
  },
  mood: {
    title: { en: 'How should it feel?', de: 'Wie soll es wirken?' },
    options: [
      ['Calm', 'Ruhig', feeling('sea', 'Fraunces')],
      ['Bold', 'Kräftig', feeling('cherry', 'Bricolage Grotesque')],
      ['Warm', 'Warm', feeling('ember', 'Instrument Serif')],
    ],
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
  },
  picture: {
    title: { en: 'Which picture comes closest?', de: 'Welches Bild kommt am nächsten?' },
    options: [
      ['Hills', 'Hügel', showing('hills'), 'hills'],
      ['Vessels', 'Gefäße', showing('vessels'), 'vessels'],
      ['An arch', 'Ein Bogen', showing('arches'), 'arches'],
      ['Something new', 'Etwas Neues', showing('ripples')],
    ],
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
  const { texts, palette, seed } = planOf(design)
  const { language, isUntitled } = texts
  const said = ([en, de]: Option) => speechIn(language).say(en, de)
  const paint = async ([, , , motif]: Option) => {
    if (!motif) return null
    const png = await paintPicture({ motif, palette, seed, ratio: 4 / 3, longerSide: 480 })
    return { url: designFile(design.id, await store.keepFile({ design: design.id }, png, 'png')) }
  }
  const asked = about === 'pictures' ? ['imagery'] : [isUntitled ? 'subject' : 'mood', 'mentions', 'picture']
  const known = Object.entries(questions).filter(([id]) => asked.includes(id))
  const shown = known.map(async ([id, { title, multiSelect, options, note }]): Promise<Question> => {
    return {
      id,
      title: title[language],
      ...(multiSelect && { multiSelect }),
      options: options.map(said),
      ...(note && {
        images: await Promise.all(options.map(paint)),
        generative: options.flatMap((option) => (option[3] ? [] : said(option))),
        generativeNote: note[language],
      }),
    }
  })
  return { id: randomUUID(), questions: await Promise.all(shown) }
}

/** What the person chose, or wrote instead. */
export function withAnswer(plan: DesignPlan, question: string, said: string): DesignPlan {
  const [, , change] = questions[question]?.options.find(([en, de]) => en === said || de === said) ?? []
  return change?.(plan) ?? inOwnWords(plan, question, said.trim())
}

function about(plan: DesignPlan, said: string): DesignPlan {
  const { texts, setup, pages } = plan
  const own = planFromMessage(`${texts.language === 'de' ? 'Ein Design für' : 'A design for'} ${said}`).texts
  const motifs = [...new Set([...motifsIn(said), ...plan.motifs])]
  const groups = [...gathered(texts), ...gathered(own)]
  return {
    ...plan,
    motifs,
    texts: {
      language: texts.language,
      headline: own.isUntitled ? capitalized(said) : own.headline,
      groups: spread(groups, texts.language, setup, pages.length),
    },
  }
}

/** What the person wrote instead of choosing: facts, colours, something that can be drawn, or words for the page. */
function inOwnWords(plan: DesignPlan, question: string, said: string): DesignPlan {
  if (question === 'subject' && said) return about(plan, said)
  if (question === 'mentions' && said) return withRow(plan, capitalized(said))
  const palette = question === 'mood' && colorsWished(said)
  if (palette) return isOfStyle(plan.palette) ? plan : { ...plan, palette }
  const [motif] = motifsIn(said)
  return motif ? showing(motif)(plan) : plan
}
