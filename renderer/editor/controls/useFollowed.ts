import { useCallback, useSyncExternalStore } from 'react'

/** Something simple that an editor tells of itself, read again whenever that may have changed. */
export function useFollowed<Value extends string | number | boolean>(
  follow: (callback: () => void) => () => void,
  read: () => Value,
): Value {
  return useSyncExternalStore(
    useCallback((callback) => follow(callback), [follow]),
    read,
  )
}
