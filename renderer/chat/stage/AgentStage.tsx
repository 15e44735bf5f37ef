import type { ReactNode } from 'react'
import './AgentStage.css'
import './creatingStatus.css'
import { useLingering } from './useLingering'

interface AgentStageProps {
  readonly open: boolean
  readonly children: ReactNode
}

/** `--quick` and `--calm`, one after the other. */
const closingTime = 350

/** The cover over the canvas on which the agent's work appears. Closed, it holds nothing that could go on moving. */
export function AgentStage({ open, children }: AgentStageProps) {
  // What comes after the work is not for the stage: it would jump while it fades.
  const shown = useLingering(open ? children : undefined, closingTime)
  // What the agent does is said by the window: here it would be read with all that moves, and with each second that is counted.
  return (
    <div
      className="agent-stage creating-status"
      role="status"
      aria-live="off"
      data-open={open}
      aria-hidden={!open}
      inert={!open}
    >
      {shown}
    </div>
  )
}
