/*
 * Shows a label worked out from `time` and `now`, with the exact instant in `dateTime`.
 */
import type { Time } from 'renderer/bridge'
import { editedLabel } from 'renderer/rules'

export const EditedTime = ({ time, now }: { readonly time: Time; readonly now: Time }) => (
  <time dateTime={new Date(time).toISOString()}>{editedLabel(time, now)}</time>
)
