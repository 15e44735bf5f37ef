/*
 * Shows a row for each agent provider with its connection and the button that fits its phase, and
 * below them the way back to the welcome screen. Connections come in as a record and the callbacks
 * only report a press, so a row changes when the record does. A failure that the agents share is
 * lifted out of the rows into one banner, and the rows are told so that they do not repeat it.
 */
import { CaretRightIcon } from '@phosphor-icons/react/dist/csr/CaretRight'
import { WarningCircleIcon } from '@phosphor-icons/react/dist/csr/WarningCircle'
import type { ConnectionPhase, ProviderConnection } from 'renderer/bridge'
import { providerPictures, SettingsStatus } from 'renderer/interface'
import { agentProviders, providerName, showsConnectionSpinner } from 'renderer/rules'
import { Group, LinkRow, Row, Section } from '../parts/SettingsParts'
import { busyAgentPhases, type Connections, connectionOf, sharedError } from './agentConnections'
import './agents.css'

export interface AgentsProperties {
  readonly connections: Connections
  /**
   * Gets the phase that was showing as well, because one button stands for connecting,
   * reconnecting and opening a sign-in.
   */
  readonly onConnect: (provider: string, phase: ConnectionPhase) => void
  readonly onCancelSignIn: (provider: string) => void
  /** Shows the first screens again. */
  readonly onWelcome: () => void
}

/** The accounts that the chats run on. */
export function AgentsSection({ connections, onConnect, onCancelSignIn, onWelcome }: AgentsProperties) {
  // Undefined unless the agents failed alike: "No network." from both gives the banner, while two
  // different details leave each row its own.
  const shared = sharedError(connections)
  return (
    <Section id="settings-agents" title="Agents" description="The AI account each chat runs on.">
      {shared !== undefined && <SharedError detail={shared} />}
      <Group>
        {agentProviders.map((provider) => {
          // Gives a connection for a provider that the record lacks, too, so the row can read its
          // phase without a check.
          const connection = connectionOf(connections, provider)
          const { phase } = connection
          // Any phase other than "ready" and "waiting" reads "Connect", a failed one included,
          // since pressing it is how to try again.
          const label = phase === 'ready' ? 'Reconnect' : phase === 'waiting' ? 'Open sign-in' : 'Connect'
          // The label adds the provider's name, as the visible words are the same in several rows.
          // While an agent is opening the button is disabled; while it waits it stays usable, so
          // the sign-in page can be opened again, and Cancel joins it.
          return (
            <Row
              key={provider}
              data-provider={provider}
              leading={<img className="settings-logo" src={providerPictures[provider]} width={28} height={28} alt="" />}
              title={providerName(provider)}
              description={<ConnectionStatus connection={connection} isToldAbove={shared !== undefined} />}
            >
              <button
                type="button"
                className={phase === 'ready' ? 'quiet settings-quiet' : 'button settings-button'}
                aria-label={`${label}: ${providerName(provider)}`}
                disabled={busyAgentPhases.includes(phase)}
                onClick={() => onConnect(provider, phase)}
              >
                {label}
              </button>
              {phase === 'waiting' && (
                <button type="button" className="quiet settings-quiet" onClick={() => onCancelSignIn(provider)}>
                  Cancel
                </button>
              )}
            </Row>
          )
        })}
        <LinkRow
          title="Welcome screen"
          description="See the first screen again, where you connect an agent."
          trailing={<CaretRightIcon size={14} weight="bold" />}
          onClick={onWelcome}
        />
      </Group>
    </Section>
  )
}

interface StatusProperties {
  readonly connection: ProviderConnection
  /** The banner says already what went wrong. */
  readonly isToldAbove: boolean
}

/**
 * A phase with a spinner shows its detail as it is and skips the rules below.
 */
function ConnectionStatus({ connection: { phase, detail }, isToldAbove }: StatusProperties) {
  if (showsConnectionSpinner(phase)) {
    return (
      <span className="settings-status">
        <span className="connection-spinner agent-spinner" aria-hidden="true" />
        {detail}
      </span>
    )
  }
  // "Not checked" replaces the detail only for a failed agent under the banner. Otherwise the
  // detail counts, and an empty or missing one becomes "Not connected".
  const words = isToldAbove && phase === 'error' ? 'Not checked' : detail || 'Not connected'
  return <SettingsStatus ok={phase === 'ready'}>{words}</SettingsStatus>
}

/**
 * The cause is folded away under "Details", while the two lines above it tell what happened and
 * what to do.
 */
const SharedError = ({ detail }: { readonly detail: string }) => (
  <div className="settings-banner notice is-error" role="alert">
    <WarningCircleIcon size={18} />
    <div>
      <p className="settings-banner-title">Brisel could not check your agents.</p>
      <p className="settings-banner-text">Connect on an agent tries again.</p>
      <details>
        <summary>Details</summary>
        {detail}
      </details>
    </div>
  </div>
)
