import { previewViewsOf } from 'configurations/placements'
import { parsePagePurpose, placementsOfPurpose } from 'configurations/purposes'
import type { NextStep } from 'renderer/bridge'
import type { DesignPlan, Translated } from '../../design/plan/DesignPlan'
import { purposeOfSize } from '../../design/plan/format/briefRules'
import type { StepTable } from '../performStep'
import { speechIn } from '../requests/tell'
import { end, telling } from '../turns'
import { planOf, turnTab } from './designNow'
import { scorecardOf } from './scorecard'

type TellSteps = 'work' | 'write' | 'tellPlan' | 'scorePages' | 'preview' | 'handOver' | 'finish' | 'fail'

/** What the agent says of its work. */
export const tellSteps: StepTable<TellSteps> = {
  work:
    ({ label }) =>
    (design) =>
      telling(design, { type: 'activity', label, at: Date.now() }),

  write:
    ({ text }) =>
    (design) =>
      telling(design, { type: 'text', text }),

  tellPlan: () => (design) => telling(design, { type: 'text', text: openingOf(planOf(design)) }),

  scorePages: (_, { design }) => {
    const scorecard = scorecardOf(planOf(design))
    return (latest) => telling(latest, scorecard)
  },

  preview: () => (design) => {
    const { say } = speechIn(planOf(design).texts.language)
    const preview = previewOf(planOf(design))
    const text = preview
      ? say(
          'Here it is in its place. The preview follows your edits.',
          'So sieht es an seinem Platz aus. Die Vorschau folgt deinen Änderungen.',
        )
      : say('There is no preview for this kind of design.', 'Für diese Art von Design gibt es keine Vorschau.')
    const previewRequest = preview && { tabId: turnTab(design).id, at: Date.now(), ...preview }
    return telling({ ...design, previewRequest }, { type: 'text', text })
  },

  handOver:
    ({ shortfall }) =>
    (design) => {
      const text = [closingOf(planOf(design)), shortfall].filter(Boolean).join(' ')
      const told = telling(design, { type: 'text', text })
      return { ...told, activity: [], turn: told.turn && { ...told.turn, handedOver: true } }
    },

  finish:
    ({ isNew }) =>
    (design) => {
      // A photo whose brief has given it its tones is offered others.
      const isToned = design.recording.some(({ do: step }) => step === 'carryOut')
      const told = isNew ? telling(design, { type: 'nextSteps', steps: nextSteps(planOf(design), isToned) }) : design
      return end(told, { label: 'Finished' })
    },

  fail:
    ({ label, error, notice }) =>
    (design) =>
      end(design, { label, error, notice }),
}

function openingOf({ texts: { language, headline }, pages: { length } }: DesignPlan): string {
  const { say } = speechIn(language)
  return say(
    `I’ll build **${headline}** ${length === 1 ? 'on one page' : `on ${length} pages`}.`,
    `Ich gestalte **${headline}** ${length === 1 ? 'auf einer Seite' : `auf ${length} Seiten`}.`,
  )
}

function closingOf({ setup, texts, pages }: DesignPlan): string {
  const { headline, groups, language } = texts
  const isUntitled = texts.isUntitled && setup !== 'photo-editor'
  const { say } = speechIn(language)
  const isOpen = pages.length > 1 && !isUntitled && groups.some(({ isFiller, page }) => isFiller && page > 0)
  return [
    say(`**${headline}** is ready.`, `**${headline}** ist fertig.`),
    isUntitled &&
      say(
        'It still needs words of its own: tell me what it’s about, and I’ll put them in.',
        'Die eigenen Worte fehlen noch: Sag mir, worum es geht, und ich setze sie ein.',
      ),
    isOpen &&
      say(
        'What its further pages say is yours to tell: I only kept their places.',
        'Was auf den weiteren Seiten steht, weißt du am besten: Ich habe nur ihre Plätze freigehalten.',
      ),
    say('Everything on it can be edited.', 'Alles lässt sich bearbeiten.'),
  ]
    .filter(Boolean)
    .join(' ')
}

interface Preview {
  readonly view: string
  readonly page: number
}

/** The first page that can be seen as people will meet it, and where. */
function previewOf({ pages }: DesignPlan): Preview | undefined {
  const previews = pages.flatMap(({ purpose, ...size }, page): Preview[] => {
    const [view] = previewViewsOf(placementsOfPurpose(parsePagePurpose(purpose) ?? { kind: 'none' }, size))
    return view ? [{ view: view.id, page }] : []
  })
  return previews[0]
}

/** What the person may ask for next, as they would say it. */
export function nextSteps(plan: DesignPlan, isToned: boolean): readonly NextStep[] {
  const isPhoto = plan.setup === 'photo-editor'
  const hasStory = plan.setup === 'horizontal-stack' || plan.pages.some((page) => purposeOfSize(page) !== undefined)
  const step = (kind: NextStep['kind'], offer: keyof typeof offers.en): NextStep => {
    const [label, prompt, detail] = offers[plan.texts.language][offer]
    return { kind, label, prompt, detail }
  }
  return [
    step('improve', plan.isPlain ? 'colors' : !isPhoto ? 'picture' : isToned ? 'light' : 'tones'),
    step('extend', hasStory ? 'poster' : 'story'),
    ...(previewOf(plan) ? [step('deliver', 'inPlace')] : []),
  ]
}

type Offer = readonly [label: string, prompt: string, detail: string]
type Offers = Readonly<Record<'picture' | 'colors' | 'tones' | 'light' | 'poster' | 'story' | 'inPlace', Offer>>

const offers: Translated<Offers> = {
  en: {
    picture: ['Try another picture', 'Use another picture.', 'The same layout with a new motif'],
    colors: ['Try other colours', 'Use other colours.', 'The same layout in another palette'],
    tones: ['Make it black and white', 'Make it black and white.', 'As an adjustment that can be taken back'],
    light: ['Make it brighter', 'Make it brighter.', 'As an adjustment that can be taken back'],
    poster: ['Make it a poster too', 'Make it as a poster too.', 'In a tab of its own'],
    story: ['Make it a story too', 'Make it as a story too.', 'In a tab of its own'],
    inPlace: ['See it in place', 'Show me a preview.', 'Where people will meet it'],
  },
  de: {
    picture: ['Ein anderes Bild', 'Nimm ein anderes Bild.', 'Derselbe Aufbau, ein neues Motiv'],
    colors: ['Andere Farben', 'Nimm andere Farben.', 'Derselbe Aufbau in neuen Farben'],
    tones: ['Schwarz-weiß', 'Mach es schwarz-weiß.', 'Als Anpassung, die sich zurücknehmen lässt'],
    light: ['Heller machen', 'Mach es heller.', 'Als Anpassung, die sich zurücknehmen lässt'],
    poster: ['Auch als Plakat', 'Mach es auch als Plakat.', 'In einem eigenen Tab'],
    story: ['Auch als Story', 'Mach es auch als Story.', 'In einem eigenen Tab'],
    inPlace: ['An seinem Platz sehen', 'Zeig mir eine Vorschau.', 'Wo man ihm begegnet'],
  },
}
