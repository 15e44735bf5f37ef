import { randomUUID } from 'node:crypto'
import { capitalized } from 'basics/words'
import type { Question, Questionnaire } from 'renderer/bridge'
import type { Motif } from '../../design/motifs'
import { paintPicture } from '../../design/paintPicture'
import { isContact, isPlace, isPrice, isWhen } from '../../design/plan/brief/wholly'
import type { DesignPlan, Translated } from '../../design/plan/DesignPlan'
import { colorsWished, isOfStyle, paletteNamed } from '../../design/plan/look/palettes'
import { motifsIn, planFromMessage } from '../../design/plan/planFromMessage'
import { copy } from '../../design/plan/texts/copy'
import { gathered, spread } from '../../design/plan/texts/groups'
import { designFile } from '../../snapshot/addresses'
import type { Workshop } from '../performStep'
import { withGroups } from '../requests/Edit'
import { rowsOf } from '../requests/readRequest'
import { planOf } from './turnTab'

/** What a brief may leave open, and what each answer does to the plan. */

type PlanChange = (plan: DesignPlan) => DesignPlan

interface Option {
  readonly said: Translated<string>
  readonly change: PlanChange
  readonly motif?: Motif
}

interface BriefQuestion {
  readonly id: string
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

const withRows = (plan: DesignPlan, rows: readonly string[]): DesignPlan => {
  const given = plan.texts.groups.filter(({ isFiller }) => !isFiller)
  return withGroups(plan, [...given, { page: 0, rows }])
}

/** Keeps a place for what the person hasn't said yet. */
const mentioning =
  (kept: Translated<string>, isSaid: (text: string) => boolean): PlanChange =>
  (plan) =>
    rowsOf(plan).some(({ text }) => isSaid(text)) ? plan : withRows(plan, [kept[plan.texts.language]])

/** Words that suit what it is for, until the person says more. */
const occasion =
  (line: 'inviting' | 'showing'): PlanChange =>
  (plan) => {
    const { groups, language } = plan.texts
    return withGroups(
      plan,
      groups.map((group) => (group.isFiller && group.page === 0 ? { ...group, rows: [copy[language][line]] } : group)),
    )
  }

const option = (en: string, de: string, change: PlanChange): Option => ({ said: { en, de }, change })
const picture = (en: string, de: string, motif: Motif): Option => ({ said: { en, de }, change: showing(motif), motif })

/** In manual mode the agent asks about the pictures before it plans. */
const imagery: BriefQuestion = {
  id: 'imagery',
  title: { en: 'What should the pictures show?', de: 'Was sollen die Bilder zeigen?' },
  options: [
    picture('A landscape', 'Eine Landschaft', 'hills'),
    picture('A still life', 'Ein Stillleben', 'vessels'),
    picture('Plants', 'Pflanzen', 'leaves'),
    picture('Plain shapes', 'Schlichte Formen', 'blocks'),
  ],
}

/** Asked first where the brief doesn't say it. */
const subject: BriefQuestion = {
  id: 'subject',
  title: { en: 'What is it about?', de: 'Worum geht es?' },
  options: [
    option('Something new', 'Etwas Neues', occasion('showing')),
    option('An event', 'Eine Veranstaltung', occasion('inviting')),
    option('An offer', 'Ein Angebot', occasion('showing')),
  ],
}

const mood: BriefQuestion = {
  id: 'mood',
  title: { en: 'How should it feel?', de: 'Wie soll es wirken?' },
  options: [
    option('Calm', 'Ruhig', feeling('sea', 'Fraunces')),
    option('Bold', 'Kräftig', feeling('cherry', 'Bricolage Grotesque')),
    option('Warm', 'Warm', feeling('ember', 'Instrument Serif')),
  ],
}

const details: readonly BriefQuestion[] = [
  {
    id: 'mentions',
    title: { en: 'What has to be on it?', de: 'Was muss darauf stehen?' },
    multiSelect: true,
    options: [
      option(
        'A date and time',
        'Datum und Uhrzeit',
        mentioning({ en: 'Date and time', de: 'Datum und Uhrzeit' }, isWhen),
      ),
      option('A place', 'Ein Ort', mentioning({ en: 'Place', de: 'Ort' }, isPlace)),
      option('A price', 'Ein Preis', mentioning({ en: 'Price', de: 'Preis' }, isPrice)),
      option('A way to get in touch', 'Ein Kontakt', mentioning({ en: 'Contact', de: 'Kontakt' }, isContact)),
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

/** In the language of the brief, with pictures in the colours of its design. */
export async function questionnaireFor(
  { design, store }: Workshop,
  about: 'pictures' | 'everything',
): Promise<Questionnaire> {
  const { texts, palette, seed } = planOf(design)
  const { language, isUntitled } = texts
  const paint = async ({ motif }: Option) => {
    if (!motif) return null
    const png = await paintPicture({ motif, palette, seed, ratio: 4 / 3, longerSide: 480 })
    return { url: designFile(design.id, await store.keepFile({ design: design.id }, png, 'png')) }
  }
  const asked = about === 'pictures' ? [imagery] : [isUntitled ? subject : mood, ...details]
  const questions = asked.map(
    async ({ id, title, multiSelect, options, note }): Promise<Question> => ({
      id,
      title: title[language],
      ...(multiSelect && { multiSelect }),
      options: options.map(({ said }) => said[language]),
      ...(note && {
        images: await Promise.all(options.map(paint)),
        generative: options.flatMap(({ said, motif }) => (motif ? [] : said[language])),
        generativeNote: note[language],
      }),
    }),
  )
  return { id: randomUUID(), questions: await Promise.all(questions) }
}

/** What the person chose, or wrote instead. */
export function withAnswer(plan: DesignPlan, question: string, said: string): DesignPlan {
  const asked = [imagery, subject, mood, ...details].find(({ id }) => id === question)
  const chosen = asked?.options.find((option) => Object.values(option.said).includes(said))
  return chosen ? chosen.change(plan) : inOwnWords(plan, question, said.trim())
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
      groups: groups.length > 0 ? spread(groups, setup, pages.length) : texts.groups,
    },
  }
}

/** What the person wrote instead of choosing: facts, colours, something that can be drawn, or words for the page. */
function inOwnWords(plan: DesignPlan, question: string, said: string): DesignPlan {
  if (question === 'subject' && said) return about(plan, said)
  if (question === 'mentions' && said) return withRows(plan, [capitalized(said)])
  const palette = question === 'mood' && colorsWished(said)
  if (palette) return isOfStyle(plan.palette) ? plan : { ...plan, palette }
  const [motif] = motifsIn(said)
  return motif ? showing(motif)(plan) : plan
}
