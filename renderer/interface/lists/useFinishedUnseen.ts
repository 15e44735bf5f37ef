/*
 * Keeps the ids of finished but unseen designs in state and in storage. After a change, an effect
 * hands the ids that ran before and those running now to `updateFinishedUnseen`, and saves the
 * result if it differs.
 */
import { useSteadyValue } from 'basics/react'
import { parsedJson } from 'basics/records'
import { useEffect, useRef, useState } from 'react'
import { updateFinishedUnseen } from 'renderer/rules'
import { readStored, writeStored } from '../stored'

const storageKey = 'brisel.finishedUnseen'

export function readFinishedUnseen(): Set<string> {
  const stored = parsedJson(readStored(storageKey) ?? '')
  // Anything stored that is not a list gives an empty set, and entries that are not strings are
  // dropped.
  return new Set(Array.isArray(stored) ? stored.filter((id): id is string => typeof id === 'string') : [])
}

/** The designs that the agent finished while the person looked elsewhere, also across restarts. */
export function useFinishedUnseen(runningIds: readonly string[], openId: string | null): ReadonlySet<string> {
  const [unseen, setUnseen] = useState(readFinishedUnseen)
  // Sorted in a copy, so that the same ids in another order make an equal list.
  const running = useSteadyValue([...runningIds].sort())
  const previous = useRef(running)
  useEffect(() => {
    const next = updateFinishedUnseen(previous.current, new Set(running), openId, unseen)
    previous.current = running
    // `unseen` is a dependency of this effect, so setting a new but equal set would run it again
    // without end.
    if (next.size === unseen.size && [...next].every((id) => unseen.has(id))) return
    writeStored(storageKey, JSON.stringify([...next]))
    setUnseen(next)
  }, [running, openId, unseen])
  return unseen
}
