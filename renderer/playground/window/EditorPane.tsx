/*
 * Puts the sample editor inside the flow preview and, when a player with steps is given, its
 * controls below. The player's current step decides what the preview shows and whether the editor
 * is covered or kept to its first page; approving in the preview goes back to the player as an
 * action.
 */
import { configForSetup } from 'configurations'
import { type ComponentProps, type ReactNode, useMemo } from 'react'
import { FlowPlayer } from '../flow/player/FlowPlayer'
import type { FlowPlayback } from '../flow/player/useFlowPlayer'
import { FlowPreview } from '../flow/preview/FlowPreview'
import { SampleEditor } from './SampleEditor'

/**
 * The two omitted properties are worked out from the player's step, so a caller can't set them.
 */
interface Properties extends Omit<ComponentProps<typeof SampleEditor>, 'covered' | 'firstPageOnly'> {
  readonly header?: ReactNode
  /** What plays over the editor; without it the editor can be tried out by itself. */
  readonly player?: FlowPlayback
}

/** The sample editor of a setup, alone or with a replay. */
export function EditorPane({ header, player, ...editor }: Properties) {
  const page = useMemo(() => configForSetup(editor.setup).page, [editor.setup])
  // Undefined without a player, and then the editor is neither covered nor kept to its first page.
  const step = player?.step
  return (
    <section
      className="flow-middle flow-card"
      role="tabpanel"
      aria-label={player ? 'Agent explorer' : 'Editor configurations'}
    >
      {header}
      <FlowPreview
        step={step}
        stage={player !== undefined}
        page={page}
        onApprove={() => player?.act({ type: 'approve' })}
        editor={
          <SampleEditor
            {...editor}
            covered={!!step && !step.screen.editor}
            firstPageOnly={!!step?.screen.editor?.firstPageOnly}
          />
        }
      />
      {player && player.steps.length > 0 && (
        <FlowPlayer steps={player.steps} state={player.state} onAction={player.act} />
      )}
    </section>
  )
}
