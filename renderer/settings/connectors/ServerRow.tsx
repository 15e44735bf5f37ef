/*
 * Shows one server with its state, its permissions and the controls to sign in, remove it or
 * switch it off. What is displayed comes from the `server` passed in, and each control sends a
 * request through `run`. Only the question before a removal is kept in local state.
 */
import { useState } from 'react'
import type { UserServer, UserServerApprovals } from 'renderer/bridge'
import { Facts, SettingsStatus } from 'renderer/interface'
import { Row, ToggleSwitch } from '../parts/SettingsParts'
import { type RunServerRequest, serverLocation, serverStateLabels } from './userServers'

interface Properties {
  readonly server: UserServer
  /**
   * The result is ignored in this row; a refusal is shown by the error line of the group.
   */
  readonly run: RunServerRequest
}

/**
 * Requests name the server by `name`, while its `id` serves only as the list key. The switch shows
 * `enabled` as the host last gave it, so it moves for good when the new list arrives and stays
 * where it was after a refusal.
 */
export function ServerRow({ server, run }: Properties) {
  const { name, state, enabled } = server
  return (
    <Row
      className="user-server"
      title={name}
      description={
        <Facts
          facts={[
            serverLocation(server.server),
            <SettingsStatus key="state" ok={state === 'ready'}>
              {serverStateLabels[state]}
            </SettingsStatus>,
          ]}
        />
      }
      after={<Permissions server={server} run={run} />}
    >
      {state === 'needs_signin' && (
        <button type="button" className="button settings-button" onClick={() => run({ op: 'signin', name })}>
          Sign in
        </button>
      )}
      <Removal name={name} onRemove={() => run({ op: 'remove', name })} />
      <ToggleSwitch label={`Use ${name}`} checked={enabled} onChange={(enabled) => run({ op: 'set', name, enabled })} />
    </Row>
  )
}

/** Asks once more. The button that was pressed becomes the way back, so that a second press changes nothing. */
function Removal({ name, onRemove }: { readonly name: string; readonly onRemove: () => void }) {
  // Not reset when the removal is sent. After success the row disappears with this state; after a
  // refusal the question stays open, and the person can try again or keep the server.
  const [isAsking, setAsking] = useState(false)
  return (
    <>
      {isAsking && (
        <button type="button" className="button settings-button is-danger" onClick={onRemove}>
          Remove {name}
        </button>
      )}
      <button type="button" className="quiet settings-quiet" onClick={() => setAsking(!isAsking)}>
        {isAsking ? 'Keep' : 'Remove'}
      </button>
    </>
  )
}

/**
 * A server without `approvals` is shown with 'every-call', the stricter choice.
 */
const approvalChoices: readonly { readonly value: UserServerApprovals; readonly label: string }[] = [
  { value: 'every-call', label: 'before every call' },
  { value: 'changes-only', label: 'only for changes' },
]

/** When the person is asked, and which tools they have decided about for good. */
function Permissions({ server: { name, approvals, tools }, run }: Properties) {
  // Holds one pair for each tool with a rule, and none when `tools` is missing. With `{ search:
  // 'always' }` there is one line, "Always allowed"; every other rule reads "Never allowed". The
  // button sends 'ask' for that one tool, and the line follows whatever the host answers.
  const rules = Object.entries(tools ?? {})
  return (
    <details className="user-server-permissions">
      <summary>Permissions</summary>
      <label>
        Ask
        <select
          className="field"
          aria-label={`Approvals for ${name}`}
          value={approvals ?? 'every-call'}
          onChange={({ target }) => run({ op: 'set', name, approvals: target.value as UserServerApprovals })}
        >
          {approvalChoices.map(({ value, label }) => (
            <option key={value} value={value}>
              {label}
            </option>
          ))}
        </select>
      </label>
      {rules.length > 0 ? (
        <ul className="user-server-tools">
          {rules.map(([tool, rule]) => (
            <li key={tool}>
              <span>{tool}</span>
              <span>{rule === 'always' ? 'Always allowed' : 'Never allowed'}</span>
              <button
                type="button"
                className="quiet is-small"
                onClick={() => run({ op: 'set', name, tools: { [tool]: 'ask' } })}
              >
                Ask each time
              </button>
            </li>
          ))}
        </ul>
      ) : (
        <p>A tool you always allow on a card in the chat is listed here.</p>
      )}
    </details>
  )
}
