import type { NextStep, TimelineItem } from 'renderer/bridge'
import type { DesignPlan } from '../../design/plan/DesignPlan'
import { picturesInBuild } from '../steps/pictureSteps'
import type { ClipMedia, Step } from '../Turn'
import { script } from '../turns'
import { previewOf } from './previewing'

/** From the brief to the finished design: the parts of which most scenarios are made. */

export const guidance: Step = { waitMs: 600, do: 'work', label: 'Reading design guidance' }

interface MediaCourse {
  /** How many pictures the person brought along. */
  readonly given: number
  /** The first try fails as a whole, and one picture of the second. */
  readonly retries: boolean
  readonly clips: readonly ClipMedia[]
}

export function makeMedia({ given, retries, clips }: MediaCourse): readonly Step[] {
  const missing = Array.from({ length: picturesInBuild }, (_, picture) => picture).slice(given)
  if (missing.length === 0 && clips.length === 0) return []
  return script(
    missing.length > 0 ? makePictures(missing, retries) : [],
    clips.flatMap((media): Step[] => [
      { waitMs: 300, do: 'work', label: clipLabels[media] },
      { waitMs: 0, do: 'startClip', media },
      { waitMs: 2400, do: 'finishClip', media },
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

export const deliver = (plan: DesignPlan): readonly Step[] => [
  { waitMs: 300, do: 'show', item: scorecard },
  { waitMs: 300, do: 'handOver', text: closings[plan.texts.language](plan.texts.headline) },
  { waitMs: 1000, do: 'finish', nextSteps: nextSteps(plan) },
]

export const opening = ({ texts, pages }: DesignPlan): Step => ({
  waitMs: 600,
  do: 'write',
  text: openings[texts.language](texts.headline, pages.length),
})

const openings = {
  en: (headline: string, pages: number) =>
    `I’ll build **${headline}** ${pages === 1 ? 'as one page' : `on ${pages} pages`}: a clear headline, one strong picture and room around both.`,
  de: (headline: string, pages: number) =>
    `Ich gestalte **${headline}** ${pages === 1 ? 'auf einer Seite' : `auf ${pages} Seiten`}: eine klare Überschrift, ein starkes Bild und Luft um beides.`,
}

const closings = {
  en: (headline: string) =>
    `**${headline}** is ready. The headline leads, the picture carries the mood, and the facts stand where one looks for them. Everything is editable.`,
  de: (headline: string) =>
    `**${headline}** ist fertig. Die Überschrift führt, das Bild trägt die Stimmung, und die Angaben stehen, wo man sie sucht. Alles lässt sich bearbeiten.`,
}

const scorecard: TimelineItem = {
  type: 'scorecard',
  verdict: 'pass',
  axes: [
    { axis: 'baseline', score: 10 },
    { axis: 'hierarchy', score: 9, note: 'The headline is read first, then the picture, then the facts.' },
    { axis: 'typography', score: 8.5 },
    { axis: 'color', score: 9 },
    { axis: 'composition', score: 8.5 },
    { axis: 'craft', score: 8, note: 'Margins and baselines line up on every page.' },
    { axis: 'copy', score: 8 },
    { axis: 'localization', score: null },
    { axis: 'brand', score: null },
  ],
  summary: 'Clear at a glance and calm up close.',
}

const nextSteps = (plan: DesignPlan): readonly NextStep[] => [
  {
    kind: 'improve',
    label: 'Try another picture',
    prompt: 'Use another picture.',
    detail: 'The same layout with a new motif',
  },
  plan.setup === 'horizontal-stack'
    ? {
        kind: 'extend',
        label: 'Make it a poster too',
        prompt: 'Make it as a poster too.',
        detail: 'In a tab of its own',
      }
    : {
        kind: 'extend',
        label: 'Make it a story too',
        prompt: 'Make it as a story too.',
        detail: 'In a tab of its own',
      },
  ...(previewOf(plan) ? [seeInPlace] : []),
]

const seeInPlace: NextStep = {
  kind: 'deliver',
  label: 'See it in place',
  prompt: 'Show me a preview.',
  detail: 'Where people will meet it',
}
