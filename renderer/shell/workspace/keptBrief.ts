import type { Time } from 'renderer/bridge'

/** The person's brief, drawn as a first page until the agent has made one. */
export interface KeptBrief {
  /** The document that it was written for. */
  readonly key: string
  readonly text: string
  /** When something of the design appeared; nothing before. */
  readonly sceneAt: Time | null
}

interface Facts {
  readonly key: string
  readonly brief: string
  /** There is a place and a reason to show a draft. */
  readonly wanted: boolean
  readonly blank: boolean
  /** A page that the agent made can be seen. */
  readonly pictured: boolean
}

/** The draft stays a little beyond the first scene, so that there is no gap before the first picture. */
const lingering = 8000

export function nextKeptBrief(before: KeptBrief | null, facts: Facts, now: Time): KeptBrief | null {
  const { key, brief, wanted, blank, pictured } = facts
  const kept = before?.key === key ? before : null
  if (!wanted || pictured) return null
  if (blank) {
    if (!brief || (kept?.text === brief && kept.sceneAt === null)) return kept
    return { key, text: brief, sceneAt: null }
  }
  if (!kept) return null
  if (kept.sceneAt === null) return { ...kept, sceneAt: now }
  return now - kept.sceneAt > lingering ? null : kept
}
