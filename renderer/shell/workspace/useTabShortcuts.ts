/*
 * Listens for keys on the whole window while mounted, and turns a matching one into selecting or
 * reopening a tab of the active design. Other keys pass through untouched.
 */
import { useEffect, useEffectEvent } from 'react'
import { tabShortcut } from 'renderer/rules'
import { useStudio } from '../studio/StudioContext'
import { windowGate } from '../window/windowGate'

/** The keys that lead through a design's tabs, wherever the focus is while the workspace shows. */
export function useTabShortcuts(): void {
  const { workspace, tabs, requests, replaysWelcome } = useStudio()
  const handle = useEffectEvent((event: KeyboardEvent) => {
    const { active, snapshot } = workspace
    if (!active || (active.tabs?.length ?? 0) < 2 || !snapshot.current) return
    if (windowGate(snapshot.current, replaysWelcome.current)) return
    const shortcut = tabShortcut(event, { ...active, selectedTabId: tabs.selected })
    if (!shortcut) return
    event.preventDefault()
    event.stopPropagation()
    requests.runShowingError(() => ('select' in shortcut ? tabs.select(shortcut.select) : tabs.reopen(shortcut.reopen)))
  })
  // The capture phase comes before the handlers of the focused element, so a matched key never
  // reaches them. The effect event reads current values, which lets one listener last for the
  // whole mount.
  useEffect(() => {
    const listener = (event: KeyboardEvent) => handle(event)
    window.addEventListener('keydown', listener, true)
    return () => window.removeEventListener('keydown', listener, true)
  }, [])
}
