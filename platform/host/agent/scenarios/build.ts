import type { NextStep } from 'renderer/bridge'
import type { DesignPlan, Translated } from '../../design/plan/DesignPlan'
import { purposeOfSize } from '../../design/plan/format/briefRules'
import { picturesInBuild } from '../steps/drawPicture'
import type { ClipMedia, Step } from '../Turn'
import { script } from '../turns'
import { previewOf } from './previewing'
import { scorecardOf } from './scorecard'

/** From the brief to the finished design: the parts of which most scenarios are made. */

export const guidance: Step = { waitMs: 600, do: 'work', label: 'Reading design guidance' }

interface MediaCourse {
  readonly plan: DesignPlan
  /** How many pictures the person brought along. */
  readonly given: number
  /** The first try fails as a whole, and one picture of the second. */
  readonly retries: boolean
  readonly clips: readonly ClipOrder[]
}

export interface ClipOrder {
  readonly media: ClipMedia
  /** Which of a film's pictures it moves. */
  readonly picture?: number
}

export function makeMedia({ plan, given, retries, clips }: MediaCourse): readonly Step[] {
  const missing = Array.from({ length: picturesInBuild(plan) }, (_, picture) => picture).slice(given)
  if (missing.length === 0 && clips.length === 0) return []
  return script(
    missing.length > 0 ? makePictures(missing, retries) : [],
    clips.flatMap((clip): Step[] => [
      { waitMs: 300, do: 'work', label: clipLabels[clip.media] },
      { waitMs: 0, do: 'startClip', ...clip },
      { waitMs: 600, do: 'finishClip', ...clip },
    ]),
    { waitMs: 200, do: 'work', label: collecting },
    { waitMs: 0, do: 'settlePictures', phase: 'inspecting' },
  )
}

const collecting = 'Collecting generated images'

const clipLabels: Readonly<Record<ClipMedia, string>> = {
  video: 'Generating a video clip',
  speech: 'Generating speech',
  music: 'Generating music',
  sound: 'Generating a sound',
}

const makePictures = (missing: readonly number[], retries: boolean): readonly Step[] =>
  script(
    { waitMs: 300, do: 'work', label: 'Generating images' },
    { waitMs: 0, do: 'startPictures' },
    retries
      ? [
          { waitMs: 1200, do: 'settlePictures', phase: 'failed' },
          { waitMs: 6000, do: 'startPictures' },
        ]
      : [],
    missing.map(
      (picture): Step => ({ waitMs: 1200, do: 'drawPicture', picture, fails: retries && picture === missing.at(-1) }),
    ),
  )

const mediaSteps: readonly Step['do'][] = ['startPictures', 'drawPicture', 'settlePictures', 'startClip', 'finishClip']

/** Whether a step needs the models that make pictures, clips and sounds. */
export const makesMedia = (step: Step): boolean =>
  mediaSteps.includes(step.do) ||
  (step.do === 'work' && (step.label === collecting || step.label.startsWith('Generating')))

/** The pages from one position up to another; those before stand already. While the layout is planned there is no page to see. */
export const makePages = (from: number, to: number, planningMs = 0): readonly Step[] =>
  script(
    { waitMs: planningMs > 0 ? 500 : 1500, do: 'work', label: 'Creating your design' },
    { waitMs: planningMs, do: 'stagePages', pages: to },
    Array.from({ length: to - from }, (_, index): Step => ({ waitMs: 900, do: 'renderPage', page: from + index })),
    // The stage closes once a scene shows, so the check comes first.
    { waitMs: 200, do: 'work', label: 'Checking design quality' },
    { waitMs: 0, do: 'checkPages' },
    { waitMs: 1200, do: 'storeScene', pages: to },
  )

/** `shortfall` says what the brief wanted and didn't get. `isToned`: the brief has given a photo its tones already. */
export const deliver = (plan: DesignPlan, shortfall = '', isToned = false): readonly Step[] => [
  ...(plan.setup === 'photo-editor' ? [] : [{ waitMs: 300, do: 'show', item: scorecardOf(plan) } as const]),
  { waitMs: 300, do: 'handOver', text: [closingOf(plan), shortfall].filter(Boolean).join(' ') },
  { waitMs: 1000, do: 'finish', nextSteps: nextSteps(plan, isToned) },
]

export const opening = (plan: DesignPlan): Step => ({ waitMs: 600, do: 'write', text: openingOf(plan) })

const openingOf = ({ texts, pages }: DesignPlan) => openings[texts.language](texts.headline, pages.length)

/** The steps that are still to come, with what they tell of a plan that has changed since they were written down. */
export const retold = (script: readonly Step[], before: DesignPlan, after: DesignPlan): readonly Step[] =>
  script.map((step) => {
    if (step.do === 'show') return step.item.type === 'scorecard' ? { ...step, item: scorecardOf(after) } : step
    if (step.do !== 'write' && step.do !== 'handOver') return step
    const text = step.text.replace(openingOf(before), openingOf(after)).replace(closingOf(before), closingOf(after))
    return { ...step, text }
  })

const openings = {
  en: (headline: string, pages: number) =>
    `I’ll build **${headline}** ${pages === 1 ? 'on one page' : `on ${pages} pages`}.`,
  de: (headline: string, pages: number) =>
    `Ich gestalte **${headline}** ${pages === 1 ? 'auf einer Seite' : `auf ${pages} Seiten`}.`,
}

function closingOf({ texts, pages, hasNotes }: DesignPlan): string {
  const { headline, isUntitled, groups } = texts
  const isOpen = pages.length > 1 && !isUntitled && groups.some(({ isFiller, page }) => isFiller && page > 0)
  const said: Translated<readonly (string | false | undefined)[]> = {
    en: [
      `**${headline}** is ready.`,
      hasNotes && 'Each slide has notes for the speaker.',
      isUntitled && 'It still needs words of its own: tell me what it’s about, and I’ll put them in.',
      isOpen && 'What its further pages say is yours to tell: I only kept their places.',
      'Everything on it can be edited.',
    ],
    de: [
      `**${headline}** ist fertig.`,
      hasNotes && 'Zu jeder Folie gibt es Notizen.',
      isUntitled && 'Die eigenen Worte fehlen noch: Sag mir, worum es geht, und ich setze sie ein.',
      isOpen && 'Was auf den weiteren Seiten steht, weißt du am besten: Ich habe nur ihre Plätze freigehalten.',
      'Alles lässt sich bearbeiten.',
    ],
  }
  return said[texts.language].filter(Boolean).join(' ')
}

/** What the person may ask for next, as they would say it. */
const nextSteps = (plan: DesignPlan, isToned: boolean): readonly NextStep[] => {
  const { picture, colors, tones, light, poster, story, inPlace } = steps[plan.texts.language]
  const hasStory = plan.pages.some((page) => purposeOfSize(page) !== undefined)
  return [
    { kind: 'improve', ...(plan.isPlain ? colors : plan.setup !== 'photo-editor' ? picture : isToned ? light : tones) },
    { kind: 'extend', ...(plan.setup === 'horizontal-stack' || hasStory ? poster : story) },
    ...(previewOf(plan) ? [{ kind: 'deliver', ...inPlace } as const] : []),
  ]
}

type Suggestions = Readonly<
  Record<'picture' | 'colors' | 'tones' | 'light' | 'poster' | 'story' | 'inPlace', Omit<NextStep, 'kind'>>
>

const steps: Translated<Suggestions> = {
  en: {
    picture: {
      label: 'Try another picture',
      prompt: 'Use another picture.',
      detail: 'The same layout with a new motif',
    },
    colors: {
      label: 'Try other colours',
      prompt: 'Use other colours.',
      detail: 'The same layout in another palette',
    },
    tones: {
      label: 'Make it black and white',
      prompt: 'Make it black and white.',
      detail: 'As an adjustment that can be taken back',
    },
    light: {
      label: 'Make it brighter',
      prompt: 'Make it brighter.',
      detail: 'As an adjustment that can be taken back',
    },
    poster: { label: 'Make it a poster too', prompt: 'Make it as a poster too.', detail: 'In a tab of its own' },
    story: { label: 'Make it a story too', prompt: 'Make it as a story too.', detail: 'In a tab of its own' },
    inPlace: { label: 'See it in place', prompt: 'Show me a preview.', detail: 'Where people will meet it' },
  },
  de: {
    picture: {
      label: 'Ein anderes Bild',
      prompt: 'Nimm ein anderes Bild.',
      detail: 'Derselbe Aufbau, ein neues Motiv',
    },
    colors: { label: 'Andere Farben', prompt: 'Nimm andere Farben.', detail: 'Derselbe Aufbau in neuen Farben' },
    tones: {
      label: 'Schwarz-weiß',
      prompt: 'Mach es schwarz-weiß.',
      detail: 'Als Anpassung, die sich zurücknehmen lässt',
    },
    light: {
      label: 'Heller machen',
      prompt: 'Mach es heller.',
      detail: 'Als Anpassung, die sich zurücknehmen lässt',
    },
    poster: { label: 'Auch als Plakat', prompt: 'Mach es auch als Plakat.', detail: 'In einem eigenen Tab' },
    story: { label: 'Auch als Story', prompt: 'Mach es auch als Story.', detail: 'In einem eigenen Tab' },
    inPlace: { label: 'An seinem Platz sehen', prompt: 'Zeig mir eine Vorschau.', detail: 'Wo man ihm begegnet' },
  },
}
