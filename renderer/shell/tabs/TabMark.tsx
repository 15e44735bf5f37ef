/*
 * Chooses what leads a tab, in this order: a dot if its mark has a status, an icon if it has no
 * swatches, else its colours.
 */
import { JobStatusDot, JobTypeIcon } from 'renderer/interface'
import { type TabDescriptor, tabMarkStatus } from 'renderer/rules'

/**
 * Used for an empty swatch list, which would otherwise leave nothing to see.
 */
const noColors = ['#e9e5e3']

/** What leads a tab: what it waits for, else what it is. */
export function TabMark({ tab: { mark, swatches, type } }: { readonly tab: TabDescriptor }) {
  const status = tabMarkStatus(mark)
  if (status) return <JobStatusDot status={status} />
  if (!swatches) return <JobTypeIcon type={type} size={16} />
  return (
    <span className="tab-swatches" aria-hidden="true">
      {(swatches.length > 0 ? swatches : noColors).map((color, index) => (
        <span key={index} style={{ background: color }} />
      ))}
    </span>
  )
}
