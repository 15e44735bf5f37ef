import { shotsOf } from '../../design/film/withClips'
import type { DesignPlan } from '../../design/plan/DesignPlan'
import { picturesInBuild } from '../steps/drawPicture'
import type { Step } from '../Turn'
import { script } from '../turns'

/** From the plan to the finished design: the parts of which most scenarios are made. */

export const guidance: Step = { waitMs: 600, do: 'work', label: 'Reading design guidance' }

const soundLabels = { speech: 'Generating speech', music: 'Generating music', sound: 'Generating a sound' } as const

/** The pictures that the plan doesn't have yet, then the clips and sounds of a film. A first try may fail as a whole, and one picture of the second. */
export function makeMedia(plan: DesignPlan, retries = false): readonly Step[] {
  const missing = Array.from({ length: picturesInBuild(plan) }, (_, picture) => picture).slice(plan.pictures.length)
  const clips = [
    ...shotsOf(plan).map(() => 'Generating a video clip'),
    ...(plan.sounds ?? []).map((sound) => soundLabels[sound]),
  ]
  if (missing.length === 0 && clips.length === 0) return []
  return script(
    missing.length > 0 ? { waitMs: 300, do: 'work', label: 'Generating images' } : [],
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
    clips.flatMap((label, item): Step[] => [
      { waitMs: 300, do: 'work', label },
      { waitMs: 0, do: 'startClip', item },
      { waitMs: 600, do: 'finishClip', item },
    ]),
    { waitMs: 200, do: 'work', label: 'Collecting generated images' },
    { waitMs: 0, do: 'settlePictures', phase: 'inspecting' },
  )
}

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

/** `shortfall` says what the brief wanted and didn't get. */
export const deliver = (shortfall?: string): readonly Step[] => [
  { waitMs: 300, do: 'scorePages' },
  { waitMs: 300, do: 'handOver', shortfall },
  { waitMs: 1000, do: 'finish', isNew: true },
]

/** Without an account there are no generated pictures: the agent goes on with the pages. */
export const withoutMedia = (steps: readonly Step[]): readonly Step[] =>
  steps.slice(steps.findIndex((step) => step.do === 'stagePages') - 1)
