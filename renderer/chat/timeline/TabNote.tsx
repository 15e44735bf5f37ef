/*
 * Draws a line about a tab, with its name as a button while the tab is known and as plain text
 * after that. The props are compared by content, so a new `note` object with the same fields
 * doesn't draw the line again.
 */
import { BrowsersIcon } from '@phosphor-icons/react/dist/csr/Browsers'
import { dequal } from 'dequal'
import { memo } from 'react'
import type { TimelineItem } from 'renderer/bridge'

interface TabNoteProps {
  readonly note: Extract<TimelineItem, { type: 'tab' }>
  /** The tab still exists, open or closed. */
  readonly known: boolean
  /**
   * Compared by identity even by `dequal`, so a function made anew on each render would defeat the
   * memo.
   */
  readonly onShow: (tabId: string) => void
}

/** Tells that the agent opened a tab, and leads to it. */
export const TabNote = memo(function TabNote({ note, known, onShow }: TabNoteProps) {
  return (
    <div className="chat-tool-activity chat-tab-note">
      <BrowsersIcon size={14} weight="bold" aria-hidden />
      <span className="chat-tool-label">
        {note.removed ? 'Tab not created' : <OpenedTab {...{ note, known, onShow }} />}
      </span>
    </div>
  )
}, dequal)

/**
 * `uses` wins over `from` when both are set, and with neither the line ends after the name.
 */
function OpenedTab({ note: { tabId, name, style, uses, from }, known, onShow }: TabNoteProps) {
  return (
    <>
      {style ? 'Opened style tab ' : 'Opened tab '}
      {known ? (
        <button type="button" className="link-button" onClick={() => onShow(tabId)}>
          {name}
        </button>
      ) : (
        name
      )}
      {uses ? ` · uses ${uses}` : from && ` · from ${from.name}`}
    </>
  )
}
