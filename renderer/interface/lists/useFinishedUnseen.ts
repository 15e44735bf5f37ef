import { useEffect, useRef, useState } from 'react'
import { updateFinishedUnseen } from 'renderer/rules'
import { readStored, writeStored } from '../stored'

const storageKey = 'brisel.finishedUnseen'

export function readFinishedUnseen(): Set<string> {
  try {
    const stored: unknown = JSON.parse(readStored(storageKey) ?? '[]')
    return new Set(Array.isArray(stored) ? stored.filter((id): id is string => typeof id === 'string') : [])
  } catch {
    return new Set()
  }
}

/** The designs that the agent finished while the person looked elsewhere, also across restarts. */
export function useFinishedUnseen(runningIds: readonly string[], openId: string | null): ReadonlySet<string> {
  const [unseen, setUnseen] = useState(readFinishedUnseen)
  const previous = useRef(runningIds)
  useEffect(() => {
    const next = updateFinishedUnseen(previous.current, new Set(runningIds), openId, unseen)
    previous.current = runningIds
    if (next.size === unseen.size && [...next].every((id) => unseen.has(id))) return
    writeStored(storageKey, JSON.stringify([...next]))
    setUnseen(next)
  }, [[...runningIds].sort().join(), openId])
  return unseen
}
