import { useEffect, useState } from 'react'
import { hostEvents, type Snapshot } from 'renderer/bridge'
import { showsWorkspaceGate } from 'renderer/rules'
import { useResolvedTheme } from '../appearance/useResolvedTheme'

/** The host's state for what stands beside the main window. Nothing until the first push. */
export function usePushedSnapshot() {
  const [snapshot, setSnapshot] = useState<Snapshot | null>(null)
  useEffect(() => hostEvents.subscribe(setSnapshot), [])
  const dark = useResolvedTheme(snapshot?.preferences.theme) === 'dark'
  return { snapshot, dark, isGated: showsWorkspaceGate(snapshot) }
}
