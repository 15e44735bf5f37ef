/*
 * Turns a key press into the tab to select or reopen, or null when the press means nothing here;
 * it changes no state itself, so the caller has to carry out the answer.
 */
import type { Design } from 'renderer/bridge'
import { closedTabs, cycleTabId, openTabs } from './tabs'

type KeyPress = Pick<KeyboardEvent, 'key' | 'altKey' | 'ctrlKey' | 'metaKey' | 'shiftKey'>

type TabShortcut = { readonly select: string } | { readonly reopen: string }

/** Ctrl+Tab walks through the tabs, Command and a digit names one, Command+Shift+T brings the last closed one back. */
export function tabShortcut(press: KeyPress, design: Design): TabShortcut | null {
  if (press.altKey) return null
  if (press.key === 'Tab') {
    const next = press.ctrlKey && !press.metaKey && cycleTabId(design, design.selectedTabId, press.shiftKey ? -1 : 1)
    return next ? selection(next, design) : null
  }
  if (!press.metaKey || press.ctrlKey) return null
  if (press.shiftKey) {
    // Shift turns the key into "T", hence the lower-casing.
    const [latest] = press.key.toLowerCase() === 't' ? closedTabs(design) : []
    return latest ? { reopen: latest.id } : null
  }
  // Digits count open tabs from 1; a digit past the last one finds nothing and gives null.
  const tab = /^[1-9]$/.test(press.key) && openTabs(design)[Number(press.key) - 1]
  return tab ? selection(tab.id, design) : null
}

const selection = (tabId: string, design: Design): TabShortcut | null =>
  tabId === design.selectedTabId ? null : { select: tabId }
