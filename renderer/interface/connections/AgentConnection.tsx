/*
 * Draws a row for each agent provider, with its state, the buttons that fit its phase and, while a
 * sign-in waits, the ways to finish it. The connections come from outside, and every press goes
 * out through `onRequest`; a row changes its phase only when new connections are passed in. The
 * one state kept here is the code being typed for Claude. It lives in the row rather than in the
 * sign-in form, because that form is gone while a code is checked.
 */
import { type FormEvent, useState } from 'react'
import type { Channel, PayloadOf, ProviderConnection, RequestArguments } from 'renderer/bridge'
import { agentProviders, providerName } from 'renderer/rules'
import { providerPictures } from '../marks/ProviderMark'
import './connections.css'

/** Sends a request and shows its failure where the person sees it. */
type Request = <Name extends Extract<Channel, 'auth' | 'connect' | 'copyText'>, const Payload extends PayloadOf<Name>>(
  channel: Name,
  ...payload: RequestArguments<Name, Payload>
) => void

interface ConnectionsProperties {
  readonly connections: Readonly<Record<string, ProviderConnection>>
  readonly onRequest: Request
}

/** The agents that can be connected, each with its state and what can be done about it. */
export const AgentConnections = ({ connections, onRequest }: ConnectionsProperties) => (
  <div className="connections">
    {agentProviders.map((provider) => (
      <AgentConnection
        key={provider}
        provider={provider}
        connection={connections[provider] ?? { phase: 'idle' }}
        onRequest={onRequest}
      />
    ))}
  </div>
)

interface Properties {
  readonly provider: string
  readonly connection: ProviderConnection
  readonly onRequest: Request
}

function AgentConnection({ provider, connection, onRequest }: Properties) {
  // Stays while a code is checked, which may be refused.
  const [codeForm, setCodeForm] = useState<CodeForm | null>(null)
  const { phase, detail } = connection
  const isClaude = provider === 'claude'
  // Only a waiting connection has a usable address, so links and code form vanish as soon as the
  // phase is "checking".
  const signInUrl = phase === 'waiting' ? connection.url : undefined
  const underWay = phase === 'waiting' || phase === 'checking'
  // Claude's row also spins while it waits or checks; the others spin only while starting or
  // installing.
  const spins = phase === 'starting' || phase === 'installing' || (isClaude && underWay)
  // Decides whether the row goes without its main button. Claude has none while waiting or
  // checking, even before there is an address. Another provider that waits without an address
  // keeps it, labelled "Open sign-in"; once the address is there, the links take over.
  const hasOwnWay = isClaude ? underWay : !!signInUrl
  return (
    <section className="connection" data-provider={provider}>
      <img src={providerPictures[provider]} width={30} height={30} alt="" />
      <div className="connection-text">
        <strong>{providerName(provider)}</strong>
        {phase !== 'idle' && (
          <p>
            {spins && <span className="connection-spinner" aria-hidden="true" />}
            {detail}
          </p>
        )}
      </div>
      <div className="connection-actions">
        {!hasOwnWay && <ConnectButton provider={provider} phase={phase} onRequest={onRequest} />}
        {underWay && (
          <button type="button" className="quiet" onClick={() => onRequest('auth', { provider, action: 'cancel' })}>
            Cancel
          </button>
        )}
      </div>
      {signInUrl &&
        (isClaude ? (
          <ClaudeSignIn
            url={signInUrl}
            expectsCode={!!connection.code}
            form={codeForm?.url === signInUrl ? codeForm : null}
            onForm={setCodeForm}
            onRequest={onRequest}
          />
        ) : (
          <div className="connection-links">
            <CopyLink url={signInUrl} onRequest={onRequest} />
            <OpenSignIn provider={provider} onRequest={onRequest} />
          </div>
        ))}
    </section>
  )
}

/**
 * Phases in which the main button is shown but can't be pressed. "checking" matters for providers
 * other than Claude, whose button is hidden by then.
 */
const settingUp: readonly string[] = ['starting', 'installing', 'opening', 'cancelling', 'checking']

/**
 * While waiting, it asks "auth" to reopen the sign-in; in any other phase it starts over through
 * "connect".
 */
function ConnectButton({
  provider,
  phase,
  onRequest,
}: Pick<Properties, 'provider' | 'onRequest'> & Pick<ProviderConnection, 'phase'>) {
  const label = phase === 'ready' ? 'Reconnect' : phase === 'waiting' ? 'Open sign-in' : 'Connect'
  return (
    <button
      type="button"
      className="button"
      aria-label={`${label}: ${providerName(provider)}`}
      disabled={settingUp.includes(phase)}
      onClick={() => onRequest(phase === 'waiting' ? 'auth' : 'connect', { provider, action: 'reopen' })}
    >
      {label}
    </button>
  )
}

/** What the person has typed of the code that a sign-in page shows. A new address starts afresh. */
interface CodeForm {
  /**
   * The address it was typed for. The row passes the form on only while this equals the current
   * address, so a code never reaches another sign-in.
   */
  readonly url: string
  readonly code: string
}

interface ClaudeSignInProperties {
  readonly url: string
  readonly expectsCode: boolean
  /** Nothing while the person hasn't asked for it. */
  readonly form: CodeForm | null
  readonly onForm: (form: CodeForm) => void
  readonly onRequest: Request
}

/** Claude's sign-in page may show a code to bring back here. */
function ClaudeSignIn({ url, expectsCode, form, onForm, onRequest }: ClaudeSignInProperties) {
  // An empty form still counts as asked for, so the field stays once it was opened. With
  // `expectsCode` it is there without asking.
  if (!expectsCode && !form) {
    return (
      <div className="connection-links">
        <button type="button" className="connection-link link-button" onClick={() => onForm({ url, code: '' })}>
          Page shows a code?
        </button>
        <OpenSignIn provider="claude" onRequest={onRequest} />
      </div>
    )
  }

  // There is no form yet when the field is shown because a code is expected; the first key typed
  // creates it.
  const code = form?.code ?? ''
  const submit = (event: FormEvent) => {
    event.preventDefault()
    // Enter could submit as well as the button, so blanks are refused here too.
    if (code.trim() === '') return
    onRequest('auth', { provider: 'claude', action: 'code', code: code.trim() })
    // Empties the field but keeps the form under its address: if the code is refused and the same
    // address waits again, the field is still open.
    onForm({ url, code: '' })
  }

  return (
    <>
      <form className="connection-code" onSubmit={submit}>
        <input
          className="field"
          aria-label="Sign-in code"
          placeholder="Code"
          autoComplete="off"
          spellCheck={false}
          value={code}
          onChange={({ target }) => onForm({ url, code: target.value })}
        />
        <button type="submit" className="primary" disabled={code.trim() === ''}>
          Submit
        </button>
      </form>
      <div className="connection-links">
        <CopyLink url={url} onRequest={onRequest} />
        <OpenSignIn provider="claude" action="codePage" onRequest={onRequest} />
      </div>
    </>
  )
}

const CopyLink = ({ url, onRequest }: { readonly url: string; readonly onRequest: Request }) => (
  <button type="button" className="connection-link link-button" onClick={() => onRequest('copyText', { text: url })}>
    Copy link
  </button>
)

/**
 * Beside the code field it asks for "codePage" instead of the default "reopen".
 */
const OpenSignIn = ({
  provider,
  action = 'reopen',
  onRequest,
}: Pick<Properties, 'provider' | 'onRequest'> & { readonly action?: 'reopen' | 'codePage' }) => (
  <button type="button" className="connection-link link-button" onClick={() => onRequest('auth', { provider, action })}>
    Open sign-in
  </button>
)
