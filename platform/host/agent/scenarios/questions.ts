import type { DesignPlan } from '../../design/plan/DesignPlan'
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

const mentioning =
  (fact: string): PlanChange =>
  (plan) => ({ ...plan, texts: { ...plan.texts, facts: [...plan.texts.facts, fact].slice(0, 4) } })

/** What an answer does to the plan. The person replaces the placeholders by hand or by a message. */
const answerChanges: Readonly<Record<string, PlanChange>> = {
  'A landscape': showing('hills'),
  'A still life': showing('vessels'),
  Plants: showing('leaves'),
  'Plain shapes': showing('blocks'),
  Calm: feeling('sea', 'Fraunces'),
  Bold: feeling('cherry', 'Bricolage Grotesque'),
  Warm: feeling('clay', 'Instrument Serif'),
  'A date and time': mentioning('21\u00a0June, 7\u00a0pm'),
  'A place': mentioning('12\u00a0Mill\u00a0Lane'),
  'A price': mentioning('€12'),
  'A way to get in touch': mentioning('hello@example.test'),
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
