import { type ComponentType, memo } from 'react'
import type { Time } from 'renderer/bridge'
import { editedLabel } from 'renderer/rules'

/** Like `memo`, but of the minutes that pass a tile hears only when its time reads differently: most are days old. */
export const memoTile = <Properties extends { readonly now: Time }>(
  tile: ComponentType<Properties>,
  timeOf: (properties: Properties) => Time | null | undefined,
) =>
  memo(tile, (before, after) => {
    const names = Object.keys(after) as (keyof Properties)[]
    if (names.some((name) => name !== 'now' && !Object.is(before[name], after[name]))) return false
    const time = timeOf(after)
    return before.now === after.now || time == null || editedLabel(time, before.now) === editedLabel(time, after.now)
  })
