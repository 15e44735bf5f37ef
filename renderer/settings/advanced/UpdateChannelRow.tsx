/*
 * Shows which release channel the app follows and lets the person choose another. The state is
 * asked of the host on its own, apart from the trials, and each choice is sent as a request whose
 * answer becomes the new state. The text under the title gathers the reasons why a choice may be
 * closed or have less effect.
 */
import { useId } from 'react'
import { invoke as invokeHost, type PayloadOf, type UpdateChannelState } from 'renderer/bridge'
import { Row } from '../parts/SettingsParts'
import { useHostState } from '../parts/useHostState'

export type UpdateChannelCall = (request: PayloadOf<'updateChannel'>) => Promise<UpdateChannelState>

/**
 * Used when no function is given. Being defined once, it stays the same function from render to
 * render.
 */
const invokeUpdateChannel: UpdateChannelCall = (request) => invokeHost('updateChannel', request)

const get: PayloadOf<'updateChannel'> = { op: 'get' }

/** How early the person gets new versions. */
export function UpdateChannelRow({ invoke = invokeUpdateChannel }: { readonly invoke?: UpdateChannelCall }) {
  const id = useId()
  // A refused choice makes the hook ask again, so the list goes back to the channel in force.
  const { state, error, busy, run } = useHostState(invoke, get, { reloadAfterRefusal: true })
  // Draws nothing before the first answer, nor where the host does not support channels.
  if (!state || state.unavailable === 'unsupported') return null
  const { channel, settable, overriddenBy } = state
  // Derived from `useId`, so that the list can point to its own title and description without
  // clashing with other ids on the page.
  const [titleId, descriptionId] = [`${id}-title`, `${id}-description`]
  // Without a channel, "Unknown" matches the empty value; otherwise the browser would show the
  // first channel as if it were chosen. A channel without a release is disabled unless it is the
  // current one, which has to remain a valid selection.
  return (
    <Row
      className="update-channel"
      title="Update channel"
      titleId={titleId}
      description={<ChannelFacts state={state} error={error} />}
      descriptionId={descriptionId}
    >
      <select
        className="field"
        aria-labelledby={titleId}
        aria-describedby={descriptionId}
        value={channel ?? ''}
        disabled={busy || !settable || !!overriddenBy}
        onChange={({ target }) => run({ op: 'set', channel: target.value })}
      >
        {!channel && <option value="">Unknown</option>}
        {state.channels?.map(({ id, available }) => (
          <option key={id} value={id} disabled={!available && id !== channel}>
            {available ? id : `${id} (no release yet)`}
          </option>
        ))}
      </select>
    </Row>
  )
}

/**
 * The fixed sentences come first, then a line for each condition that holds, and more than one can
 * hold at once. The error is last and is announced as an alert.
 */
function ChannelFacts({ state, error }: { readonly state: UpdateChannelState; readonly error: string }) {
  return (
    <>
      App {state.appVersion} · Brisel {state.runtimeVersion}. The app and Brisel follow the same channel. No version is
      ever replaced by an older one: on a channel behind yours, updates resume once it passes your version.
      {state.overriddenBy && (
        <>
          <br />
          Overridden by {state.overriddenBy}: {state.feed}
        </>
      )}
      {!state.settable && (
        <>
          <br />
          Brisel is not connected: the channel can be chosen once it is.
        </>
      )}
      {!state.appUpdates && (
        <>
          <br />
          App updates are off in this build; the channel applies to Brisel.
        </>
      )}
      {error && (
        <p className="settings-error" role="alert">
          {error}
        </p>
      )}
    </>
  )
}
