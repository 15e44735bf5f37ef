import type { Design, Message, StyleProgress } from 'renderer/bridge'

/** What stands beside the conversation. */
export interface TabPanels {
  readonly panel: boolean
  readonly editor: boolean
  /** The editor is made ready out of sight while the agent builds. */
  readonly warm: boolean
  readonly style: boolean
}

/** A style's panel opens once there is something of the style to see; a design's once there is a scene to come. */
export function styleTabPanels(design: Design, progress: StyleProgress | null | undefined, forced = false): TabPanels {
  if (design.kind === 'brand') {
    const style = forced || hasStyleToShow(design, progress)
    return { panel: style, editor: false, warm: false, style }
  }
  const working = design.workflowPhase === 'working'
  const trashed = !!design.designTrashedAt && !design.designUri
  const editor = !!design.scene
  return { panel: editor || working || trashed, editor, warm: !editor && working && !!design.config, style: false }
}

function hasStyleToShow(design: Design, progress: StyleProgress | null | undefined): boolean {
  if (!progress) return false
  const reading = progress.extracting && (progress.activity || lastUserMessageHasMaterial(design.messages ?? []))
  return !!reading || !!progress.sources?.length || Object.values(progress.parts ?? {}).includes('found')
}

const webAddress = /https?:\/\//i
const domainName = /[a-z0-9-]\.[a-z]{2,}(?![a-z0-9-])/i

/** The person brought something that a style can be read from. */
function lastUserMessageHasMaterial(messages: readonly Message[]): boolean {
  const last = messages.findLast(({ role }) => role === 'user')
  return !!last && (!!last.attachments?.length || webAddress.test(last.content) || domainName.test(last.content))
}
