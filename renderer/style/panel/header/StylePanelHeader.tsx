/*
 * Renders the style's name and status line, the switches for relations and scheme, and the actions
 * on the style as a whole. What is looked at belongs to the parent and changes through callbacks,
 * while the actions call the host directly. A style from a pack can only be duplicated here;
 * others can be deleted, though not while extraction runs.
 */
import { CopyIcon } from '@phosphor-icons/react/dist/csr/Copy'
import { FolderOpenIcon } from '@phosphor-icons/react/dist/csr/FolderOpen'
import { messageOf } from 'basics/words'
import type { StyleDocument, StyleProgress, StyleSummary } from 'renderer/bridge'
import { invoke } from 'renderer/bridge'
import { confirmed } from 'renderer/interface'
import { trashConfirmText } from 'renderer/rules'
import { schemeIds, schemeLabel, schemeRequested, schemeRequestedNote } from '../../document'
import { DeleteButton } from '../../inspectors/frame/DeleteButton'
import { isExtracting } from '../phase'
import { headerLine } from './panelTexts'
import { StyleSwitch } from './StyleSwitch'

export interface StylePanelHeaderProps {
  readonly summary: StyleSummary
  readonly progress: StyleProgress
  /**
   * Already worded for display. headerLine appends it to the status, but leaves it out during
   * extraction.
   */
  readonly usage: string | null
  readonly canvas: StyleDocument | null
  readonly scheme: string
  readonly onScheme: (scheme: string) => void
  readonly relations: boolean
  readonly onRelations: (relations: boolean) => void
  readonly onError: (message: string) => void
  readonly onDeleted: () => void
}

/** Whose sheet this is, how it is looked at, and what can be done with the style as a whole. */
export function StylePanelHeader(props: StylePanelHeaderProps) {
  const { summary, progress, usage, canvas, scheme, relations, onError, onDeleted } = props
  const { id, name, pack } = summary
  // The group of scheme buttons appears only from two schemes on, as a single one leaves no
  // choice. Within that group's map, id is a scheme and hides the style's id from the summary.
  const schemes = schemeIds(canvas)
  // Shared by duplicating and deleting, so that a rejected call ends as a message in the panel.
  const report = (error: unknown) => onError(messageOf(error))
  const remove = async () => {
    // Declining ends the removal quietly, without an error and without onDeleted.
    if (!(await confirmed(trashConfirmText({ title: name })))) return
    // Awaited so that onDeleted runs only after the host has succeeded. A rejection skips it and
    // reaches the catch at the button.
    await invoke('brandDelete', { id })
    onDeleted()
  }
  return (
    <header className="style-panel-header">
      <div className="style-panel-title">
        <h2>{name}</h2>
        <p>{headerLine(summary, progress, usage)}</p>
      </div>
      <StyleSwitch
        checked={relations}
        onChange={props.onRelations}
        title="Show each size as a ratio to another (× body, × text, × label), on the canvas and in the inspector"
      >
        Relations
      </StyleSwitch>
      {schemes.length > 1 && (
        // biome-ignore lint/a11y/useSemanticElements: no form
        <div className="style-schemes" role="group" aria-label="Scheme">
          {schemes.map((id) => (
            <button
              key={id}
              type="button"
              aria-pressed={id === scheme}
              title={canvas && schemeRequested(canvas, id) ? schemeRequestedNote : undefined}
              onClick={() => props.onScheme(id)}
            >
              {schemeLabel(id)}
            </button>
          ))}
        </div>
      )}
      <button
        type="button"
        className="style-icon-button"
        aria-label="Reveal in Finder"
        title="Reveal in Finder"
        onClick={() => void invoke('brandReveal', { id }).catch(() => {})}
      >
        <FolderOpenIcon size={16} aria-hidden="true" />
      </button>
      {pack ? (
        <button
          type="button"
          className="style-duplicate"
          onClick={() => invoke('brandDuplicate', { id }).catch(report)}
        >
          <CopyIcon size={16} aria-hidden="true" />
          Duplicate to edit
        </button>
      ) : (
        <DeleteButton
          label="Delete style"
          title="Delete style"
          disabled={isExtracting(progress)}
          onClick={() => remove().catch(report)}
        />
      )}
    </header>
  )
}
