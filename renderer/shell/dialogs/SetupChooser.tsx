/*
 * Keeps a queue of files that wait for an editor and asks about the first one. Choices come in two
 * ways, as events from the host and as the ones it held before this component was there. An
 * answered question leaves the queue and the next takes its place. While the window is gated the
 * queue still fills, but nothing is asked.
 */
import { messageOf } from 'basics/words'
import { useEffect, useState } from 'react'
import { hostEvents, invoke, type SetupChoice } from 'renderer/bridge'
import { FormDialog, usePushedSnapshot } from 'renderer/interface'
import './setup-chooser.css'

/** Asks which editor a design file from outside is to have, one file after the other. */
export function SetupChooser() {
  const { dark, isGated } = usePushedSnapshot()
  const [choices, setChoices] = useState<readonly SetupChoice[]>([])
  useEffect(() => {
    // A choice can arrive both as an event and among the held ones, so an id that is queued
    // already is not added twice.
    const add = (choice: SetupChoice) =>
      setChoices((queue) => (queue.some(({ id }) => id === choice.id) ? queue : [...queue, choice]))
    // Listening starts before the held choices are fetched; in the other order, one that came in
    // between could be missed.
    const end = hostEvents.onChooseSetup(add)
    invoke('takeSetupChoices')
      .then((held) => held.forEach(add))
      // A file that waits is asked for again when it is opened again.
      .catch(() => {})
    return end
  }, [])
  const [choice] = choices
  if (!choice || isGated) return null
  // Removes by id and not by position, since the queue may have changed while the answer was under
  // way.
  const done = () => setChoices((queue) => queue.filter(({ id }) => id !== choice.id))
  return <SetupQuestion key={choice.id} choice={choice} dark={dark} onDone={done} />
}

interface QuestionProperties {
  readonly choice: SetupChoice
  readonly dark: boolean
  readonly onDone: () => void
}

function SetupQuestion({ choice: { id, title, setups, suggested }, dark, onDone }: QuestionProperties) {
  const [picked, setPicked] = useState(suggested)
  const [error, setError] = useState('')
  const [busy, setBusy] = useState(false)
  // The suggestion may itself have a problem. Then nothing is picked, no option is checked, and
  // Open stays disabled until the person chooses another.
  const setup = setups.find((each) => each.id === picked && !each.problem)?.id

  // Choosing and cancelling share this, so neither can start while the other is under way. After a
  // success busy stays set, because the question is about to go; after a failure it is cleared and
  // the error shows, so the person can try again.
  const answer = async (request: () => Promise<unknown>) => {
    if (busy) return
    setBusy(true)
    try {
      await request()
      onDone()
    } catch (failure) {
      setError(messageOf(failure))
      setBusy(false)
    }
  }
  // Cancelling is an answer too: the question stays until the host has accepted it.
  const cancel = () => answer(() => invoke('cancelSetup', { id }))

  return (
    <FormDialog
      className="setup-chooser"
      dark={dark}
      heading={`Open “${title}” as…`}
      onSubmit={() => setup && answer(() => invoke('chooseSetup', { id, setup }))}
      onCancel={cancel}
      cancelsBeside
      footer={
        <>
          <button type="button" className="button" onClick={cancel}>
            Cancel
          </button>
          <button type="submit" className="primary" disabled={!setup}>
            Open
          </button>
        </>
      }
    >
      <p className="muted">Choose the editor for this design. You can’t change it later.</p>
      <div className="setup-chooser-options" role="radiogroup" aria-label="Editor">
        {setups.map(({ id: setupId, label, useWhen, problem }) => (
          <label key={setupId} className={problem ? 'is-unavailable' : undefined}>
            <input
              type="radio"
              name={`setup-${id}`}
              checked={setupId === setup}
              disabled={!!problem}
              data-initial-focus={setupId === setup ? '' : undefined}
              onChange={() => setPicked(setupId)}
            />
            <span>
              <strong>{label}</strong>
              {setupId === suggested && <span className="setup-chooser-suggested badge">Suggested</span>}
              <small>{problem || useWhen}</small>
            </span>
          </label>
        ))}
      </div>
      {error && (
        <p className="design-action-error" role="alert">
          {error}
        </p>
      )}
    </FormDialog>
  )
}
