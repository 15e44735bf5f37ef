import { createContext, useContext } from 'react'
import type { Snapshot } from 'renderer/bridge'
import { useResolvedTheme } from 'renderer/interface'
import type { Studio } from './createStudio'
import { useWatchedPart } from './Watched'

export const StudioContext = createContext<Studio | null>(null)

/** The main window's state and actions, for every view below `App`. */
export function useStudio(): Studio {
  const studio = useContext(StudioContext)
  if (!studio) throw new Error('This view belongs into the main window.')
  return studio
}

/** Follows one part of the host's snapshot. Views below `App` show only once there is one. */
export function useSnapshot<Part>(part: (snapshot: Snapshot) => Part): Part {
  // biome-ignore lint/style/noNonNullAssertion: these views wait for it
  return useWatchedPart(useStudio().snapshot, (snapshot) => part(snapshot!))
}

export const useTheme = () => useResolvedTheme(useSnapshot(({ preferences }) => preferences.theme))
