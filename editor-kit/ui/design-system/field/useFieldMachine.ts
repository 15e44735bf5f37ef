import { useStableCallback } from 'basics/react'
import { useLayoutEffect, useState } from 'react'
import type { Actor, AnyStateMachine, EmittedFrom, EventFromLogic, InputFrom } from 'xstate'
import { reportUncaughtError } from '../react/reportUncaughtError'
import { MachineRun } from './MachineRun'

interface FieldMachineOptions<Machine extends AnyStateMachine> {
  /** What the machine begins with. Later changes reach it as events. */
  readonly input: InputFrom<Machine>
  readonly perform: (request: EmittedFrom<Machine>) => void
  /** The last chance to send something, when the field goes away. */
  readonly onUnmount?: (send: (event: EventFromLogic<Machine>) => void) => void
  /** Sent whenever everything that an event led to is done. */
  readonly settled?: EventFromLogic<Machine>
}

interface FieldMachine<Machine extends AnyStateMachine> {
  readonly actorRef: Actor<Machine>
  readonly send: (event: EventFromLogic<Machine>) => void
  /** Sends an event and hands back what it asks for, instead of performing it. */
  readonly collect: (event: EventFromLogic<Machine>) => readonly EmittedFrom<Machine>[]
}

/** Runs an edit machine for as long as the field is mounted. */
export function useFieldMachine<Machine extends AnyStateMachine>(
  machine: Machine,
  { input, perform, onUnmount, settled }: FieldMachineOptions<Machine>,
): FieldMachine<Machine> {
  const latestPerform = useStableCallback(perform)
  const latestOnUnmount = useStableCallback((send: (event: EventFromLogic<Machine>) => void) => onUnmount?.(send))
  const begin = useStableCallback(() => new MachineRun(machine, { input, perform: latestPerform, settled }))
  const [run, setRun] = useState(begin)

  useLayoutEffect(() => {
    // React may take effects down and bring them back for the same field, which then starts afresh.
    if (run.isOver) return setRun(begin)
    run.actor.start()
    return () => {
      try {
        latestOnUnmount(run.send)
      } catch (error) {
        reportUncaughtError(error)
      }
      run.end()
    }
  }, [run, begin, latestOnUnmount])

  return { actorRef: run.actor, send: run.send, collect: run.collect }
}
