/*
 * Confirms the deletion of one tab and stays open until the promise from onDelete has settled:
 * success ends in onClose, a rejection leaves the dialog up with its message.
 */
import { messageOf } from 'basics/words'
import { useState } from 'react'
import { ActionDialog } from 'renderer/interface'

interface Properties {
  readonly name: string
  readonly onDelete: () => Promise<unknown>
  readonly onClose: () => void
}

/** Asks before a tab goes with all its saved versions. */
export function DeleteTabDialog({ name, onDelete, onClose }: Properties) {
  const [working, setWorking] = useState(false)
  const [error, setError] = useState('')
  const submit = async () => {
    setWorking(true)
    setError('')
    try {
      await onDelete()
      onClose()
    } catch (failure) {
      setError(messageOf(failure))
    }
    // After a failure this makes the button read Delete again, and the next attempt first clears
    // the old message.
    setWorking(false)
  }
  return (
    <ActionDialog
      heading="Delete tab?"
      submitLabel={working ? 'Deleting…' : 'Delete'}
      destructive
      working={working}
      error={error}
      onSubmit={submit}
      onClose={onClose}
    >
      <p>“{name}” will be removed from this design with its saved versions. Its files will be kept in local trash.</p>
    </ActionDialog>
  )
}
