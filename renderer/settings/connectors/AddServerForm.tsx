/*
 * Collects what is typed for one new server and sends it to the host as an add request. The form
 * holds a single draft in state and passes it, with `change`, to the half that fits the chosen
 * kind, so that both halves edit the same object. On submit `addRequest` turns the draft into a
 * request and `run` sends it. A refusal leaves the form standing with its draft; success closes
 * it, and a sign-in wanted now follows as a second request.
 */
import { type FormEvent, type ReactNode, useRef, useState } from 'react'
import { useWritten } from 'renderer/interface'
import { SecretRows } from './SecretRows'
import { addRequest, emptyDraft, type ServerDraft, type SignInMode } from './serverDraft'
import { type RunServerRequest, stdioServerWarning } from './userServers'
import './add-server.css'

interface Properties {
  /**
   * Its result decides whether the form closes: on false it stays open, and the draft can be
   * corrected.
   */
  readonly run: RunServerRequest
  /** Puts the form away with everything typed. */
  readonly onCancel: () => void
}

/**
 * Pressing one of these changes `kind` alone.
 */
const kinds: readonly { readonly kind: ServerDraft['kind']; readonly label: string }[] = [
  { kind: 'http', label: 'Remote' },
  { kind: 'stdio', label: 'Add by command' },
]

/** Stands where the row was that opened it. */
export function AddServerForm({ run, onCancel }: Properties) {
  // Starts as the very object `emptyDraft`, which the check in the next line depends on.
  const [draft, setDraft] = useState(emptyDraft)
  // Compared by identity. `change` makes a new object each time, so the draft counts as written
  // from the first edit on, even when the text has been deleted again.
  useWritten(draft !== emptyDraft)
  // A ref and not state, since a second submit may come before the next render and must already
  // see it set.
  const isSending = useRef(false)
  // React empties this when the form leaves the page, which is how `submit` learns after its wait
  // that it is gone.
  const form = useRef<HTMLFormElement>(null)
  // Builds on the draft of the current render. Two calls in one event would keep only the second
  // part, so fields that change together belong in one call.
  const change = (part: Partial<ServerDraft>) => setDraft({ ...draft, ...part })

  const submit = async (event: FormEvent) => {
    event.preventDefault()
    // A second press would be refused for the name that the first has just taken.
    if (isSending.current) return
    isSending.current = true
    // Built once, before the wait. What is typed while the host works doesn't get into it, and the
    // sign-in below uses the same trimmed name as the add.
    const request = addRequest(draft)
    const isAdded = await run(request)
    // Released after a refusal too, or the corrected draft could not be sent. This counts on `run`
    // resolving to false on failure, as the one from `useHostState` does.
    isSending.current = false
    // Who has put this form away meanwhile may be writing in the next one.
    if (!isAdded || !form.current) return
    onCancel()
    // Reads the request and not the draft: with 'now' chosen and the kind then switched to
    // 'stdio', the draft still says 'now', but `addRequest` leaves `signIn` out and nothing is
    // sent here. It comes after the add because it refers to the server by name.
    if (request.signIn === 'now') await run({ op: 'signin', name: request.name })
  }

  // `secrets` is shared by both halves, so a row typed as a header shows up as a variable once the
  // kind is switched.
  const parts = { draft, change }
  return (
    <form ref={form} className="settings-row user-server-add" onSubmit={submit}>
      <div className="user-server-kinds mode-tabs">
        {kinds.map(({ kind, label }) => (
          <button
            key={kind}
            type="button"
            className={draft.kind === kind ? 'active' : undefined}
            aria-pressed={draft.kind === kind}
            onClick={() => change({ kind })}
          >
            {label}
          </button>
        ))}
      </div>
      <Field label="Name">
        <input
          className="field"
          // biome-ignore lint/a11y/noAutofocus: the form was asked for, and begins here
          autoFocus
          placeholder="Name, such as notion"
          {...plainText}
          value={draft.name}
          onChange={({ target }) => change({ name: target.value })}
        />
      </Field>
      {draft.kind === 'http' ? <RemoteServer {...parts} /> : <LocalServer {...parts} />}
      <footer>
        <button type="button" className="button" onClick={onCancel}>
          Cancel
        </button>
        <button type="submit" className="primary">
          Add
        </button>
      </footer>
    </form>
  )
}

interface PartProperties {
  readonly draft: ServerDraft
  /**
   * Takes only the fields that differ; the rest of the draft stays as it is.
   */
  readonly change: (part: Partial<ServerDraft>) => void
}

/**
 * 'none' brings up the header rows, the other two the OAuth fields. Only 'now' makes `submit` send
 * a sign-in of its own.
 */
const signInModes: readonly { readonly mode: SignInMode; readonly label: string }[] = [
  { mode: 'none', label: 'No sign-in' },
  { mode: 'now', label: 'Sign in now' },
  { mode: 'when-needed', label: 'Sign in when needed' },
]

/**
 * Headers and an OAuth client exclude each other, here and in `addRequest`. Values typed for the
 * hidden one stay in the draft and return when the mode is switched back, but they are not sent. A
 * client secret without a client id is left out as well.
 */
const RemoteServer = ({ draft, change }: PartProperties) => (
  <>
    <Field label="URL">
      <input
        className="field"
        placeholder="https://…"
        inputMode="url"
        {...plainText}
        value={draft.url}
        onChange={({ target }) => change({ url: target.value })}
      />
    </Field>
    <Field label="Sign-in">
      <select
        className="field"
        value={draft.signIn}
        onChange={({ target }) => change({ signIn: target.value as SignInMode })}
      >
        {signInModes.map(({ mode, label }) => (
          <option key={mode} value={mode}>
            {label}
          </option>
        ))}
      </select>
    </Field>
    {draft.signIn === 'none' ? (
      <SecretRows label="Header" rows={draft.secrets} setRows={(secrets) => change({ secrets })} />
    ) : (
      <>
        <p className="user-server-note">You sign in in your browser after adding.</p>
        <Field label="OAuth client id">
          <input
            className="field"
            placeholder="Your own OAuth client id (optional)"
            {...plainText}
            value={draft.clientId}
            onChange={({ target }) => change({ clientId: target.value })}
          />
        </Field>
        <Field label="OAuth client secret">
          <input
            className="field"
            type="password"
            placeholder="Its secret (optional)"
            autoComplete="off"
            value={draft.clientSecret}
            onChange={({ target }) => change({ clientSecret: target.value })}
          />
        </Field>
      </>
    )}
  </>
)

const LocalServer = ({ draft, change }: PartProperties) => (
  <>
    <p className="user-server-warning notice is-waiting">{stdioServerWarning}</p>
    <Field label="Command">
      <input
        className="field"
        placeholder="npx"
        {...plainText}
        value={draft.command}
        onChange={({ target }) => change({ command: target.value })}
      />
    </Field>
    <Field label="Arguments, one per line">
      <textarea
        className="field"
        rows={2}
        placeholder={'-y\n@scope/server'}
        {...plainText}
        value={draft.args}
        onChange={({ target }) => change({ args: target.value })}
      />
    </Field>
    <SecretRows label="Variable" rows={draft.secrets} setRows={(secrets) => change({ secrets })} />
  </>
)

/** Names and addresses are no words to be corrected. */
const plainText = { autoComplete: 'off', autoCapitalize: 'off', spellCheck: false } as const

/**
 * The label wraps its control, which ties the two together without an id. That suits one control,
 * so `SecretRows` with its many inputs stands outside of it.
 */
const Field = ({ label, children }: { readonly label: string; readonly children: ReactNode }) => (
  // biome-ignore lint/a11y/noLabelWithoutControl: the control is among the children
  <label className="user-server-field">
    <span>{label}</span>
    {children}
  </label>
)
