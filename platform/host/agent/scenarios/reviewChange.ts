import { briefText } from '../../design/plan/brief/briefText'
import type { StoredTab } from '../../store/records'
import type { Attached } from '../attached'
import type { Script } from '../chooseScript'
import { pictureNamed } from '../requests/picture'
import { readRequest, rowsOf } from '../requests/readRequest'
import { plainly } from '../requests/vocabulary'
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
  const named = edits[0]?.picture ?? pictureNamed(plainly(briefText(message)), shown)
  const isAboutOne =
    !logo &&
    edits.every(({ picture }) => picture !== undefined) &&
    (pictures.length > 0 || edits.length > 0 || (other.length > 0 && named !== undefined))
  if (review?.kind === 'images' && isAboutOne) {
    const picture = Math.min(named ?? 0, review.items.length - 1)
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
