/*
 * Connects a state machine's actor to React: changes of the actor trigger a new reading, and
 * `select` picks from the snapshot what the component needs. The last selection is kept, so that
 * equal results keep their identity.
 */
import { useCallback, useRef, useSyncExternalStore } from 'react'
import type { Actor, AnyStateMachine, SnapshotFrom } from 'xstate'

/** Reads something of a running machine's state; the component renders again only when that changes. */
export function useMachineSelector<Machine extends AnyStateMachine, Selected>(
  actor: Actor<Machine>,
  select: (snapshot: SnapshotFrom<Machine>) => Selected,
  isEqual?: (before: Selected, after: Selected) => boolean,
): Selected
/** Without a machine there is no state to read, which the selector then has to expect. */
export function useMachineSelector<Machine extends AnyStateMachine, Selected>(
  actor: Actor<Machine> | undefined,
  select: (snapshot: SnapshotFrom<Machine> | undefined) => Selected,
  isEqual?: (before: Selected, after: Selected) => boolean,
): Selected
export function useMachineSelector<Machine extends AnyStateMachine, Selected>(
  actor: Actor<Machine> | undefined,
  select: (snapshot: SnapshotFrom<Machine> | undefined) => Selected,
  isEqual: (before: Selected, after: Selected) => boolean = Object.is,
): Selected {
  const last = useRef<{ readonly selected: Selected }>(undefined)
  const subscribe = useCallback(
    (changed: () => void) => {
      // A failing actor reports through `error` and not `next`, so both must trigger a reading;
      // the reading then throws the failure while rendering, where an error boundary can catch it.
      const subscription = actor?.subscribe({ next: changed, error: changed })
      return () => subscription?.unsubscribe()
    },
    [actor],
  )
  return useSyncExternalStore(subscribe, () => {
    const snapshot: SnapshotFrom<AnyStateMachine> | undefined = actor?.getSnapshot()
    if (snapshot?.status === 'error') throw snapshot.error
    const selected = select(snapshot as SnapshotFrom<Machine> | undefined)
    // React compares readings by identity. If `select` builds a new `[1, 2]` each time and
    // `isEqual` compares contents, the first array is returned again; without this, React would
    // render endlessly.
    if (!last.current || !isEqual(last.current.selected, selected)) last.current = { selected }
    return last.current.selected
  })
}
