/*
 * Renders one tab of the row and turns clicks, keys and drags on it into calls to the callbacks it
 * was given. It keeps neither the selection nor the renaming state itself: both come in as
 * properties, and wishes to change them go out through actions, onRenaming and onMenu. While the
 * tab is renamed, TabNameField replaces the label, and selecting and dragging are off. Arrow keys
 * move only the focus, which focusNeighbour finds through the DOM, so selecting takes a click,
 * Enter or space.
 */
import { XIcon } from '@phosphor-icons/react/dist/csr/X'
import { classNames } from 'basics/react'
import type { DragEvent, KeyboardEvent, MouseEvent } from 'react'
import { useGivenName } from 'renderer/interface'
import { type TabDescriptor, tabMarkStatus } from 'renderer/rules'
import { TabMark } from './TabMark'
import { TabNameField } from './TabNameField'
import type { TabActions } from './tabMenuEntries'

interface Properties {
  readonly tab: TabDescriptor
  readonly panelId: string
  readonly actions: TabActions
  readonly renaming: boolean
  readonly onRenaming: (renaming: boolean) => void
  readonly onMenu: (anchor: HTMLElement) => void
  readonly drag: { readonly dragged: boolean; readonly target: boolean; readonly handlers: TabDragHandlers | null }
}

export interface TabDragHandlers {
  readonly onDragStart: (event: DragEvent) => void
  readonly onDragOver: (event: DragEvent) => void
  readonly onDrop: (event: DragEvent) => void
  readonly onDragEnd: () => void
}

const unsaved = 'Unsaved changes'

/** One open document of the design, in the tab bar. */
export function Tab({ tab, panelId, actions, renaming, onRenaming, onMenu, drag }: Properties) {
  const { id, name, selected, closable, mark, source } = tab
  const { onSelect, onRename, onClose } = actions
  const given = useGivenName(name)
  const select = () => !renaming && onSelect(id)
  // The Delete key, the middle mouse button and the close button all end here, so a tab that can't
  // be closed ignores each of them.
  const close = () => closable && onClose?.(id)
  const rename = () => onRename && onRenaming(true)
  // A text that is dragged in the name's field is not the tab.
  const dragHandlers = renaming ? null : drag.handlers

  const handleKey = (event: KeyboardEvent<HTMLElement>) => {
    // Keys pressed on the close button bubble up to here. Without this check, Enter on it would
    // select the tab and lose its own effect through preventDefault.
    if (event.target !== event.currentTarget) return
    if (event.key === 'Enter' || event.key === ' ') select()
    else if (event.key === 'Delete') close()
    else if (event.key === 'F2') rename()
    else if (event.key === 'ContextMenu' || (event.key === 'F10' && event.shiftKey)) onMenu(event.currentTarget)
    else if (!focusNeighbour(event.key, event.currentTarget)) return
    // Reached only for the keys handled above, so that space and arrows don't scroll the page
    // while Tab and other keys keep their usual effect.
    event.preventDefault()
  }
  const stop = (event: MouseEvent) => event.stopPropagation()

  return (
    <div
      id={`tab-${id}`}
      className={classNames(
        'tab',
        tab.empty && 'is-empty',
        drag.dragged && 'is-dragging',
        drag.target && !drag.dragged && 'is-drop',
      )}
      role="tab"
      data-tab={id}
      data-mark={mark ?? undefined}
      aria-selected={selected}
      aria-controls={panelId}
      // Its content alone would run on into what the button inside it says.
      aria-label={[source ? `${name} ${source}` : name, tabMarkStatus(mark)?.label, mark === 'unsaved' && unsaved]
        .filter(Boolean)
        .join(', ')}
      tabIndex={selected ? 0 : -1}
      title={renaming ? undefined : tab.tooltip}
      draggable={!!dragHandlers}
      {...dragHandlers}
      onClick={select}
      onDoubleClick={rename}
      onAuxClick={(event) => event.button === 1 && close()}
      onContextMenu={(event) => {
        event.preventDefault()
        onMenu(event.currentTarget)
      }}
      onKeyDown={handleKey}
    >
      <TabMark tab={tab} />
      {renaming ? (
        <TabNameField
          name={given.current}
          onRename={(next) => {
            // The name property may still be the old one when the field opens again, and
            // TabNameField compares with this value. After Front became Cover, typing Front must
            // count as a change. An emptied field falls back to the current name.
            given.current = next || name
            onRename?.(id, next)
          }}
          onEnd={() => {
            onRenaming(false)
            // The field is still in place when it reports its end. A frame later it has normally
            // gone, and a click elsewhere has moved the focus.
            requestAnimationFrame(() => {
              // Whoever pressed something else is there now.
              if (document.activeElement === document.body) document.getElementById(`tab-${id}`)?.focus()
            })
          }}
        />
      ) : (
        <span className="tab-label">
          <span className="tab-name">{name}</span>
          {mark === 'unsaved' && (
            <span className="tab-unsaved" role="img" aria-label={unsaved} title={unsaved}>
              •
            </span>
          )}
          {source && <span className="tab-source">{source}</span>}
        </span>
      )}
      {onClose && closable && !renaming && (
        <button
          type="button"
          className="tab-close"
          aria-label={`Close ${name}`}
          title="Close"
          tabIndex={-1}
          onClick={(event) => {
            // Otherwise the click would go on to the tab and select the one that is being closed.
            stop(event)
            close()
          }}
          onDoubleClick={stop}
        >
          <XIcon size={12} weight="bold" />
        </button>
      )}
    </div>
  )
}

/** Moves the focus along the row, around its ends. The selection stays. */
function focusNeighbour(key: string, tab: HTMLElement): boolean {
  const row = [...(tab.parentElement?.querySelectorAll<HTMLElement>('[role="tab"]') ?? [])]
  const index = row.indexOf(tab)
  // With three tabs, ArrowRight on the last gives 3, and 3 % 3 is 0, the first. ArrowLeft on the
  // first gives -1, which stays -1 under % and which `at` counts from the back, as it does for
  // End.
  const place = { ArrowRight: index + 1, ArrowLeft: index - 1, Home: 0, End: -1 }[key]
  // Place 0 is a valid target, so only undefined means that the key is not one of these four.
  if (place === undefined) return false
  row.at(place % row.length)?.focus()
  return true
}
