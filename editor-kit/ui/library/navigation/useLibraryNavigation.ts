import { reportUncaughtError } from 'editor-kit/ui/design-system'
import { useCallback, useEffect, useMemo, useRef, useState } from 'react'
import type { AssetLibraryLocation } from './locations'

type Stack = readonly AssetLibraryLocation[]

export interface LibraryNavigation {
  /** The place where the library begins is on its way. */
  readonly isLoading: boolean
  /** From the root to where the person is. */
  readonly locationStack: Stack
  readonly currentLocation: AssetLibraryLocation | undefined
  pushLocation(location: AssetLibraryLocation): void
  popLocation(): void
  resetLocationStack(stack: Stack): void
  /** Back to where the library begins. */
  clearLocationStack(): void
  readonly assetPanelOpen: boolean
}

const nowhere: Stack = []

/** Where the person is in the library. It begins anew whenever what it shows changes, and behind the back of a closed panel. */
export function useLibraryNavigation({
  assetPanelOpen,
  initialLocation = nowhere,
}: {
  readonly assetPanelOpen: boolean
  readonly initialLocation?: Stack | (() => Stack | Promise<Stack>)
}): LibraryNavigation {
  const [locationStack, resetLocationStack] = useState<Stack>(nowhere)
  const [isLoading, setLoading] = useState(false)
  /** Only the latest beginning counts: an earlier one may take longer. */
  const latest = useRef<object>(undefined)

  const clearLocationStack = useCallback(() => {
    const beginning = {}
    latest.current = beginning
    const begin = (stack: Stack) => {
      if (latest.current !== beginning) return
      resetLocationStack(stack)
      setLoading(false)
    }
    const stack = typeof initialLocation === 'function' ? initialLocation() : initialLocation
    if (!(stack instanceof Promise)) return begin(stack)
    setLoading(true)
    stack.then(begin, (error) => {
      if (latest.current === beginning) setLoading(false)
      reportUncaughtError(error)
    })
  }, [initialLocation])

  useEffect(() => {
    clearLocationStack()
    return () => {
      latest.current = undefined
    }
  }, [clearLocationStack])
  useEffect(() => {
    if (!assetPanelOpen) clearLocationStack()
  }, [assetPanelOpen, clearLocationStack])

  return useMemo(
    () => ({
      isLoading,
      locationStack,
      currentLocation: locationStack.at(-1),
      pushLocation: (location) => resetLocationStack((stack) => [...stack, location]),
      popLocation: () => resetLocationStack((stack) => stack.slice(0, -1)),
      resetLocationStack,
      clearLocationStack,
      assetPanelOpen,
    }),
    [isLoading, locationStack, clearLocationStack, assetPanelOpen],
  )
}
