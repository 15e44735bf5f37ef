/*
 * Draws the side navigation for two of the playground's tabs: one lists the editor setups, the
 * other an overview button above the designs. Neither keeps a selection of its own; what is
 * pressed comes from the properties, and clicks go back through the callbacks.
 */
import { editorSetups, type SetupId } from 'configurations'
import type { ShownDesign } from '../replay/useShownDesign'
import { FlowDesignList } from './FlowDesignList'
import type { PlaygroundDesign } from './PlaygroundDesign'

interface SetupProperties {
  readonly setup: SetupId
  /** The setups with drafts. */
  readonly changed: ReadonlySet<SetupId>
  readonly onSetup: (setup: SetupId) => void
}

/**
 * The dot for drafts is independent of the selection, so a setup that isn't chosen can show it
 * too. Its hidden text tells screen readers the same.
 */
export const SetupNavigation = ({ setup, changed, onSetup }: SetupProperties) => (
  <div className="flow-nav scrolls">
    <h2>Setups</h2>
    <nav aria-label="Editor setups">
      {editorSetups.map(({ id, label }) => (
        <button key={id} type="button" aria-pressed={id === setup} onClick={() => onSetup(id)}>
          <span className="truncate">{label}</span>
          {changed.has(id) && (
            <i className="flow-nav-dot">
              <span className="visually-hidden">Draft changes</span>
            </i>
          )}
        </button>
      ))}
    </nav>
  </div>
)

interface AgentProperties {
  readonly designs: readonly PlaygroundDesign[]
  readonly shown: ShownDesign
  readonly onChoose: (id: string) => void
}

/**
 * While the overview is shown, no id is passed as selected, so that a design still held in `shown`
 * isn't marked beside the Overview button.
 */
export const AgentNavigation = ({ designs, shown, onChoose }: AgentProperties) => (
  <div className="flow-nav scrolls">
    <nav aria-label="Agent">
      <button type="button" aria-pressed={shown.isOverview} onClick={shown.showOverview}>
        Overview
      </button>
    </nav>
    <h2>Your designs</h2>
    <FlowDesignList designs={designs} selected={shown.isOverview ? undefined : shown.design?.id} onSelect={onChoose} />
  </div>
)
