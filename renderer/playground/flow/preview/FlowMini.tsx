import type { PageSize } from 'configurations'
import type { PreviewStep } from '../steps/PreviewStep'
import { FlowPreview } from './FlowPreview'

/** A step is laid out at this size before it is made small. */
export const viewerFrameSize = { width: 1040, height: 720 }

interface Properties {
  readonly step: PreviewStep
  readonly page: PageSize
  /** A picture of the design, for steps that show the editor. */
  readonly look?: string
  readonly width: number
}

/** A small picture of a step. Nothing in it can be reached. */
export function FlowMini({ step, page, look, width }: Properties) {
  const scale = width / viewerFrameSize.width
  const canvas = (
    <div className="flow-mini-canvas">{look ? <img src={look} alt="" /> : <span>No picture kept</span>}</div>
  )
  return (
    <div className="flow-mini" aria-hidden="true" inert style={{ width, height: viewerFrameSize.height * scale }}>
      <div className="flow-mini-screen" style={{ ...viewerFrameSize, scale }}>
        <FlowPreview step={step} page={page} editor={step.screen.editor && canvas} onApprove={() => {}} />
      </div>
    </div>
  )
}
