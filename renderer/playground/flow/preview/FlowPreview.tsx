import type { PageSize } from 'configurations'
import type { ReactNode } from 'react'
import type { Generation } from 'renderer/bridge'
import { AgentStage, ApprovalBar, GenerationStage, ReviewStage } from 'renderer/chat/stage'
import { hasApproval } from '../player/flowPlayer'
import type { PreviewStep } from '../steps/PreviewStep'
import './flow-preview.css'

interface Properties {
  readonly step?: PreviewStep
  /** The size of the setup's pages. */
  readonly page: PageSize
  readonly editor: ReactNode
  readonly onApprove: () => void
  /** Without it there is only the editor. */
  readonly stage?: boolean
}

/** One moment of a run as the person sees it, over a sample editor. */
export function FlowPreview({ step, page, editor, onApprove, stage = true }: Properties) {
  const screen = step?.screen
  const shown = screen?.editor ? undefined : screen
  return (
    <div className="canvas-column flow-preview" data-review={hasApproval(step)}>
      <section className="canvas-wrap" aria-label="Flow preview">
        {editor}
        {stage && (
          <AgentStage open={!!shown}>
            <p>
              <span className="activity-glimmer">{shown?.status}</span>
            </p>
            <GenerationStage
              stage={shown?.generation && heldStill(shown.generation)}
              active
              page={page}
              pages={shown?.tiles}
              lenses={shown?.lenses}
              planning={shown?.planning}
              allowLarge={screen?.allowLarge ?? true}
            />
          </AgentStage>
        )}
        {stage && screen?.review?.kind === 'images' && <ReviewStage items={screen.review.items} />}
      </section>
      {stage && (
        <ApprovalBar
          status={screen?.approval}
          disabled={false}
          onApprove={() => {
            onApprove()
            return undefined
          }}
        />
      )}
    </div>
  )
}

/** No clock runs on a moment that is looked at: pictures stay, however long ago they were settled. */
const heldStill = ({ startedAt: _, settledAt: __, ...generation }: Generation): Generation => generation
