import type { ReactNode } from 'react'
import './AgentStage.css'
import './creatingStatus.css'

interface AgentStageProps {
  readonly open: boolean
  readonly children: ReactNode
}

/** The cover over the canvas on which the agent's work appears. */
export function AgentStage({ open, children }: AgentStageProps) {
  return (
    <div className="agent-stage creating-status" role="status" data-open={open} aria-hidden={!open} inert={!open}>
      {children}
    </div>
  )
}
