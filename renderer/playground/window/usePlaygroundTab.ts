/*
 * Keeps the chosen playground tab in React state and in storage, so that a later mount starts from
 * the last choice.
 */
import { useState } from 'react'
import { readStored, writeStored } from 'renderer/interface'

export const playgroundTabs = [
  { id: 'editor', label: 'Editor configurations' },
  { id: 'agent', label: 'Agent explorer' },
  { id: 'skills', label: 'Skills' },
] as const

type PlaygroundTab = (typeof playgroundTabs)[number]['id']

const playgroundTabKey = 'brisel.playgroundTab'

/**
 * A stored id that matches no listed tab, such as one since removed from the list, falls back to
 * the editor.
 */
const readPlaygroundTab = (): PlaygroundTab =>
  playgroundTabs.find(({ id }) => id === readStored(playgroundTabKey))?.id ?? 'editor'

/** The tab with which the window also opens the next time. */
export function usePlaygroundTab(): readonly [PlaygroundTab, (tab: PlaygroundTab) => void] {
  const [tab, setTab] = useState(readPlaygroundTab)
  return [
    tab,
    (chosen) => {
      setTab(chosen)
      writeStored(playgroundTabKey, chosen)
    },
  ]
}
