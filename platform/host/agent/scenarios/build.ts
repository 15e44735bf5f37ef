import type { DesignPlan } from '../../design/plan/DesignPlan'
import { speechIn } from '../answers/speech'
import type { Script, Situation } from '../chooseScript'
import { mediaOf, pictureRatios } from '../steps/mediaSteps'
import type { Step } from '../Turn'

type Part = Step | false | undefined

/** Those of the steps that are wanted. */
export const script = (...parts: readonly (Part | readonly Part[])[]): readonly Step[] =>
  parts.flat().filter((step) => !!step)

export const work = (label: string): Step => ({ waitMs: 600, do: 'work', label })

export const guidance = work('Reading design guidance')
export const checking = work('Checking your latest edits')
export const creating = work('Creating your design')

export const finish: Step = { waitMs: 500, do: 'finish' }

export const answering = (text: string): readonly Step[] => [{ waitMs: 900, do: 'write', text }, finish]

interface Building {
  /** What comes before the pictures. */
  readonly first: readonly Part[]
  readonly picturesFail?: boolean
  /** What the person hears in the end of all that they wanted and didn't get. */
  readonly shortfall?: string
}

/** From the plan to the finished design. In manual mode the person looks at new pictures, and at the first page before others follow it. */
export function build(
  plan: DesignPlan,
  { tab, isManual }: Pick<Situation, 'tab' | 'isManual'>,
  { first, picturesFail = false, shortfall }: Building,
): Script {
  const drawn = pictureRatios(plan).some((_, place) => !plan.ownPictures?.includes(plan.pictures[place] ?? ''))
  const review = (kind: 'images' | 'first_page'): Step => ({ waitMs: 600, do: 'review', kind })
  const { length } = plan.pages
  const stops = isManual && length > 1
  return {
    plan,
    script: script(
      guidance,
      first,
      makeMedia(plan, picturesFail),
      isManual && drawn && !tab.approvals?.images && review('images'),
      stops && [...makePages(0, 1), review('first_page')],
      makePages(stops ? 1 : 0, length),
      deliver(shortfall),
      finish,
    ),
  }
}

const labels = {
  video: 'Generating a video clip',
  speech: 'Generating speech',
  music: 'Generating music',
  sound: 'Generating a sound',
} as const

/** All that the plan doesn't have yet. When a first try fails, the last picture never comes. */
function makeMedia(plan: DesignPlan, fails: boolean): readonly Step[] {
  const missing = mediaOf(plan).flatMap(({ media, file }, picture) => (file ? [] : { media, picture }))
  if (missing.length === 0) return []
  const wanted = fails ? missing.slice(0, -1) : missing
  return script(
    work('Generating images'),
    { waitMs: 0, do: 'startPictures' },
    fails && { waitMs: 1200, do: 'settlePictures', phase: 'failed' },
    fails && { waitMs: 6000, do: 'startPictures' },
    // The sounds of a film come all at once.
    wanted.flatMap(({ media, picture }) => [
      media ? work(labels[media]) : undefined,
      media === undefined || media === 'video' ? ({ waitMs: 1200, do: 'drawPicture', picture } as const) : undefined,
    ]),
    work('Collecting generated images'),
    { waitMs: 0, do: 'settlePictures', phase: 'inspecting' },
  )
}

/** Without an account there are no generated pictures: the agent goes on with the pages. */
export const withoutMedia = (steps: readonly Step[]): readonly Step[] =>
  steps.slice(steps.findIndex((step) => step.do === 'stagePages'))

/** The pages from one position up to another; those before stand already. The stage closes once a scene shows, so the check comes first. */
export const makePages = (from: number, to: number): readonly Step[] => [
  { waitMs: 2000, do: 'stagePages', pages: to },
  ...Array.from({ length: to - from }, (_, index): Step => ({ waitMs: 900, do: 'renderPage', page: from + index })),
  { waitMs: 200, do: 'checkPages' },
  { waitMs: 1200, do: 'storeScene', pages: to },
]

export const deliver = (shortfall?: string): readonly Step[] => [
  { waitMs: 300, do: 'scorePages' },
  { waitMs: 300, do: 'handOver', shortfall },
]

/** What can be done about a photo, for who asked for something else. */
export const photoOffer = ({ texts }: DesignPlan): string =>
  speechIn(texts.language).say(
    'I can make a photo lighter or darker, warmer or cooler, stronger or paler, sharper, or black and white. Filters and the crop are in the editor. I can also make another format with it, a poster or a story.',
    'Ein Foto kann ich heller oder dunkler, wärmer oder kühler, kräftiger oder blasser, schärfer oder schwarz-weiß machen. Filter und Ausschnitt gibt es im Editor. Ich kann auch ein anderes Format damit machen, ein Plakat oder eine Story.',
  )
