import { briefText } from '../../design/plan/brief/briefText'
import type { DesignPlan } from '../../design/plan/DesignPlan'
import type { Script } from '../chooseScript'
import { pictureNamed } from '../requests/picture'
import { readRequest, rowsOf } from '../requests/readRequest'
import { speechIn } from '../requests/tell'
import { plainly } from '../requests/vocabulary'
import type { Step, Wish } from '../Turn'
import { script } from '../turns'
import { carryOut } from './editExisting'

/** A message instead of an approval: the agent changes what is under review and asks again. The rest of its work follows later. */
export function reviewChange(
  wish: Wish,
  plan: DesignPlan,
  kind: 'images' | 'first_page',
  rest: readonly Step[],
): Script {
  const { message, pictures = [], logo } = wish
  const shown = { plan, rows: rowsOf(plan) }
  const { edits, other, language } = readRequest(message, shown)
  const named = kind === 'images' ? pictureNamed(plainly(briefText(message)), shown) : undefined
  // Who only says what is wrong with a picture gets another one.
  const isComplaint = named !== undefined && edits.length + pictures.length === 0 && !logo && other.length > 0
  const { say } = speechIn(language)
  const renewing = isComplaint ? say(`Another picture ${named + 1}`, `Anderes Bild ${named + 1}`) : message
  const picture = isComplaint ? named : edits.find((edit) => edit.picture !== undefined)?.picture
  const changing: readonly Step[] =
    kind === 'images'
      ? script(
          { waitMs: 400, do: 'work', label: 'Generating an image' },
          picture === undefined ? [] : { waitMs: 0, do: 'regenerate', picture },
          { waitMs: 1800, do: 'carryOut', ...wish, message: renewing },
        )
      : carryOut(wish, shown).script
  return { builds: true, script: [...changing, { waitMs: 300, do: 'review', kind }, ...rest] }
}
