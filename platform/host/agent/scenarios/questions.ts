import type { DesignPlan, Translated } from '../../design/plan/DesignPlan'
import { palettes } from '../../design/plan/palettes'
import type { AgentQuestion } from '../Turn'

/** In manual mode the agent asks about the pictures before it plans. */
export const imageryQuestion: AgentQuestion = {
  id: 'imagery',
  title: 'What should the pictures show?',
  options: ['A landscape', 'A still life', 'Plants', 'Plain shapes'],
}

export const briefQuestions: readonly AgentQuestion[] = [
  { id: 'mood', title: 'How should it feel?', options: ['Calm', 'Bold', 'Warm'] },
  {
    id: 'mentions',
    title: 'What has to be on it?',
    multiSelect: true,
    options: ['A date and time', 'A place', 'A price', 'A way to get in touch'],
  },
  {
    id: 'picture',
    title: 'Which picture comes closest?',
    options: ['Hills', 'Vessels', 'An arch', 'Something new'],
    motifs: ['hills', 'vessels', 'arches', null],
    generative: ['Something new'],
    generativeNote: 'I’ll make this one for you once you have answered.',
  },
]

type PlanChange = (plan: DesignPlan) => DesignPlan

const showing =
  (motif: DesignPlan['motifs'][number]): PlanChange =>
  (plan) => ({ ...plan, motifs: [motif, ...plan.motifs.filter((each) => each !== motif)].slice(0, 3) })

/** A style has a feeling of its own. */
const feeling =
  (palette: string, display: string): PlanChange =>
  (plan) =>
    plan.palette.name === 'style'
      ? plan
      : {
          ...plan,
          palette: palettes.find(({ name }) => name === palette) ?? plan.palette,
          typefaces: { ...plan.typefaces, display },
        }

/** Keeps a place for what the person hasn't said yet. */
const mentioning =
  (fact: Translated<string>): PlanChange =>
  (plan) => ({ ...plan, texts: { ...plan.texts, facts: [...plan.texts.facts, fact[plan.texts.language]] } })

/** What an answer does to the plan. */
const answerChanges: Readonly<Record<string, PlanChange>> = {
  'A landscape': showing('hills'),
  'A still life': showing('vessels'),
  Plants: showing('leaves'),
  'Plain shapes': showing('blocks'),
  Calm: feeling('sea', 'Fraunces'),
  Bold: feeling('cherry', 'Bricolage Grotesque'),
  Warm: feeling('clay', 'Instrument Serif'),
  'A date and time': mentioning({ en: 'Date and time', de: 'Datum und Uhrzeit' }),
  'A place': mentioning({ en: 'Place', de: 'Ort' }),
  'A price': mentioning({ en: 'Price', de: 'Preis' }),
  'A way to get in touch': mentioning({ en: 'Contact', de: 'Kontakt' }),
  Hills: showing('hills'),
  Vessels: showing('vessels'),
  'An arch': showing('arches'),
  'Something new': showing('ripples'),
}

export const withAnswers = (plan: DesignPlan, answers: readonly string[]): DesignPlan =>
  answers.reduce(
    (changed, answer) => (Object.hasOwn(answerChanges, answer) ? answerChanges[answer](changed) : changed),
    plan,
  )
