/*
 * Shows one of two dialogs for a design and hands the confirmed request to `actions.run`. The
 * typed title, the error and the working state live in `actions`, so they don't depend on this
 * component staying mounted.
 */
import { useId } from 'react'
import type { DesignSummary } from 'renderer/bridge'
import { ActionDialog, useWritten } from 'renderer/interface'
import type { CardActions } from './useCardActions'

interface Properties {
  readonly design: DesignSummary
  readonly busy: boolean
  readonly editing: 'rename' | 'delete'
  readonly actions: CardActions
}

const longestTitle = 200

/** Asks for a design's new name, or whether it should go. */
export function CardDialog({ design: { id, title }, busy, editing, actions }: Properties) {
  const { working, error, run, leave } = actions
  const fieldId = useId()
  // Called before the branch, as hooks must be. Only a title that differs from the present one
  // counts as written; a question about deleting holds nothing to lose.
  useWritten(editing === 'rename' && actions.title !== title)
  const state = { working, error, onClose: leave }
  if (editing === 'delete') {
    return (
      <ActionDialog
        {...state}
        heading="Delete design?"
        submitLabel={working ? 'Saving…' : 'Delete'}
        destructive
        submitDisabled={busy}
        onSubmit={() => run('deleteDesign', { id })}
      >
        <p>“{title}” will be removed from your designs. Its files will be kept in local trash.</p>
      </ActionDialog>
    )
  }
  // Spaces alone leave nothing, which disables Save. The field keeps the untrimmed text, so a
  // space between two words can be typed.
  const name = actions.title.trim()
  return (
    <ActionDialog
      {...state}
      heading="Rename design"
      submitLabel={working ? 'Saving…' : 'Save'}
      submitDisabled={busy || !name}
      onSubmit={() => run('renameDesign', { id, title: name })}
    >
      <div>
        <label className="field-label" htmlFor={fieldId}>
          Design name
        </label>
        <input
          id={fieldId}
          className="field"
          required
          maxLength={longestTitle}
          disabled={working}
          data-initial-focus=""
          value={actions.title}
          onChange={({ target }) => actions.setTitle(target.value)}
        />
      </div>
    </ActionDialog>
  )
}
