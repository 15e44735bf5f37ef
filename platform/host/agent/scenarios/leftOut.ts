/*
 * Compares the pictures that `withoutPlace` finds in the plan with those of each attachment, and
 * puts the result into one sentence in the language of the design.
 */
import type { DesignPlan } from '../../design/plan/DesignPlan'
import { withoutPlace } from '../../design/plan/format/roomForPictures'
import type { StoredAttachment } from '../../store/records'
import { speechIn } from '../answers/speech'

/** Names those pictures of the person's that found no place on a new design, by the files with which they came. */
export function leftOut(plan: DesignPlan, attachments: readonly StoredAttachment[]): string {
  const left = withoutPlace(plan)
  const { say, named, list } = speechIn(plan.texts.language)
  const files = attachments.map(({ file = '', name, pictures = [file] }) => {
    const { length } = pictures.filter((picture) => left.includes(picture))
    return { name, length, isWhole: length === pictures.length }
  })
  // An attachment counts as whole when all its pictures are left, and partly left otherwise: 2 of
  // 5 gives "2 of" and its name. Without the check for `length > 0`, one with an empty list of
  // pictures would be named too.
  const whole = files.flatMap(({ isWhole, length, name }) => (isWhole && length > 0 ? name : []))
  const parts = files.flatMap(({ isWhole, length, name }) =>
    isWhole || length === 0 ? [] : say(`${length} of ${named([name])}`, `${length} aus ${named([name])}`),
  )
  const all = list([...(whole.length > 0 ? [named(whole)] : []), ...parts])
  return all && say(`I found no place for ${all}.`, `Für ${all} war kein Platz.`)
}
