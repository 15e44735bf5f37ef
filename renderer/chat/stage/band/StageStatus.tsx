/*
 * Shows one line of text, chosen in a fixed order: planning the layout, a retry after a failure,
 * what is being generated, and else the host's own words. The cases depend on the clock, so hooks
 * render again when a notice falls due and, while there is a time to count from, each second.
 */
import { clockTime } from 'basics/words'
import { useEffect, useState } from 'react'
import type { Generation } from 'renderer/bridge'
import { useMotion } from '../motion'
import { usePlanningDue, useRetryNoticeDue } from './dueNotices'
import { useShownGeneration } from './failedUrls'
import { isPending, pendingSince, stageItemsText } from './stageStatus'

interface StageStatusProps {
  /** The host's own words for what happens. */
  readonly status?: string | null
  readonly stage?: Generation | null
  readonly active: boolean
  /** The stage shows pages. */
  readonly built?: boolean
}

/** One line on what the agent does. */
export function StageStatus(props: StageStatusProps) {
  const text = useStageStatus(props)
  return <p>{text && <span className="activity-glimmer">{text}</span>}</p>
}

function useStageStatus({ status, stage, active, built = false }: StageStatusProps): string {
  const generation = useShownGeneration(stage)
  const isPlanningDue = usePlanningDue(generation, active)
  const isRetrying = useRetryNoticeDue(generation, active)
  const pending = active ? (generation?.items.filter(isPending) ?? []) : []
  const since = pendingSince(pending)
  const now = useSeconds(since !== undefined)

  if (isPlanningDue && !built) return 'Planning the layout…'
  if (isRetrying) return 'Image generation failed, retrying…'
  if (pending.length === 0) return status ?? ''
  const what = `Generating ${stageItemsText(pending)}`
  return since === undefined ? `${what}…` : `${what} · ${clockTime(now - since)}`
}

/** The time, anew each second while it is wanted and seen. */
function useSeconds(wanted: boolean): number {
  // Its value is not read: setting it only causes a render, and the time is taken afresh below. So
  // the count is right at once when the window is seen again, without the ticks missed in between.
  const [, setNow] = useState(0)
  const isSeen = useMotion() !== 'unseen'
  useEffect(() => {
    if (!wanted || !isSeen) return
    const timer = setInterval(() => setNow(Date.now()), 1000)
    return () => clearInterval(timer)
  }, [wanted, isSeen])
  return Date.now()
}
