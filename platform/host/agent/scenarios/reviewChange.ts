import { briefText } from '../../design/plan/brief/briefText'
import type { DesignPlan } from '../../design/plan/DesignPlan'
import { drawingOf } from '../../design/plan/look/drawings'
import { motifsIn } from '../../design/plan/planFromMessage'
import type { StoredTab } from '../../store/records'
import type { Attached } from '../attached'
import type { Script } from '../chooseScript'
import { readRequest, rowsOf } from '../requests/readRequest'
import { placeIn, plainly, things } from '../requests/vocabulary'
import type { Step } from '../Turn'
import { script } from '../turns'
import { carryOut } from './editExisting'

/** A message instead of an approval: the agent changes what is under review and asks again. The rest of its work follows later. */
export function reviewChange(
  message: string,
  { pictures, logo }: Attached,
  { review, plan }: StoredTab,
  rest: readonly Step[],
): Script {
  const shown = { plan: plan!, rows: rowsOf(plan!) }
  const { edits, other } = readRequest(message, shown)
  const named = edits[0]?.picture ?? pictureNamed(message, plan!)
  const isAboutOne =
    !logo &&
    edits.every(({ picture }) => picture !== undefined) &&
    (pictures.length > 0 || edits.length > 0 || (other.length > 0 && named !== undefined))
  if (review?.kind === 'images' && isAboutOne) {
    const last = review.items.length - 1
    const picture = (named ?? 0) < 0 ? last : Math.min(named ?? 0, last)
    return {
      builds: true,
      script: script(
        pictures.length > 0 ? takePictures(pictures, picture, review.items.length) : drawAnew(picture),
        { waitMs: 300, do: 'review', kind: 'images' },
        rest,
      ),
    }
  }
  return {
    builds: true,
    script: script(
      carryOut(message, pictures, shown, logo).script,
      { waitMs: 300, do: 'review', kind: review?.kind ?? 'images' },
      rest,
    ),
  }
}

/** "The second one", "the cup" */
function pictureNamed(message: string, plan: DesignPlan): number | undefined {
  const words = plainly(briefText(message)).split(/[ ,.]+/)
  for (const [start] of words.entries()) {
    const place = placeIn(words.slice(start, start + 2).join(' '), `${things.picture}|${things.page}`)
    if (place !== undefined) return place
  }
  const motifs = motifsIn(message)
  const shown = plan.pictures.findIndex((_, picture) => motifs.includes(drawingOf(plan, picture).motif))
  return shown < 0 ? undefined : shown
}

const drawAnew = (picture: number): readonly Step[] => [
  { waitMs: 400, do: 'work', label: 'Generating an image' },
  { waitMs: 0, do: 'regenerate', picture },
  { waitMs: 1800, do: 'redraw', picture },
]

/** What the person sends along stands from the picture on that the message means. */
const takePictures = (sent: readonly string[], first: number, count: number): readonly Step[] =>
  sent
    .slice(0, count)
    .map((brought, index): Step => ({ waitMs: 600, do: 'redraw', picture: (first + index) % count, brought }))
