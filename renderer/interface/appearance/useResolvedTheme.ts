/*
 * Follows media queries as React state and derives the theme from one of them, unless the
 * preference already names it.
 */
import type { ThemeName } from 'configurations'
import { useSyncExternalStore } from 'react'
import type { ThemePreference } from 'renderer/bridge'

export function useMediaQuery(query: string): boolean {
  return useSyncExternalStore(
    (changed) => {
      // The listener needs a list that lives as long as the subscription; the snapshot asks a
      // fresh one each time.
      const list = matchMedia(query)
      list.addEventListener('change', changed)
      return () => list.removeEventListener('change', changed)
    },
    () => matchMedia(query).matches,
  )
}

export function useResolvedTheme(preference: ThemePreference = 'system'): ThemeName {
  const systemIsDark = useMediaQuery('(prefers-color-scheme: dark)')
  return preference === 'system' ? (systemIsDark ? 'dark' : 'light') : preference
}

/** There is room for the sidebar beside a design and its conversation. */
export const useWideLayout = (): boolean => useMediaQuery('(min-width: 1720px)')
