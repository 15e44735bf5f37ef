import type { SetupId } from 'configurations'
import { useState } from 'react'
import type { PlaygroundDesign } from '../window/PlaygroundDesign'
import { useReplay, useReplayEntries } from './useReplay'

type DesignView = 'steps' | 'replay'

interface Options {
  readonly designs: readonly PlaygroundDesign[]
  /** Names the agents at work. */
  readonly runningJobs: string
  /** Goes up when the person wants to see what has come since. */
  readonly version: number
  readonly setup: SetupId
  readonly onSetup: (setup: SetupId) => void
  readonly onError: (message: string) => void
}

/** The design that the agent explorer is about, how it is looked at, and its replay. */
export function useShownDesign({ designs, runningJobs, version, setup, onSetup, onError }: Options) {
  const [chosenId, setChosenId] = useState<string>()
  const [isOverview, setOverview] = useState(true)
  const [view, setView] = useState<DesignView>('steps')
  const entries = useReplayEntries(runningJobs)
  const design = designs.find(({ id }) => id === chosenId) ?? designs.at(0)
  const entry = entries.find(({ id }) => id === design?.id)
  // Also among the steps, where the replay says what the person saw when.
  const replayId = view === 'replay' || entry ? design?.id : undefined
  const { replay, failure } = useReplay(replayId, version, (message) => {
    if (view !== 'replay') return
    setView('steps')
    onError(message)
  })
  return {
    design,
    isOverview,
    view,
    isReplayable: entry !== undefined,
    replayId,
    replay,
    showOverview: () => setOverview(true),
    showSteps: () => setView('steps'),
    choose(id: string) {
      setOverview(false)
      setChosenId(id)
      setView('steps')
    },
    openReplay() {
      if (!design) return
      if (failure !== undefined) return onError(failure)
      setView('replay')
      if (entry?.setup && entry.setup !== setup) onSetup(entry.setup)
    },
  }
}

export type ShownDesign = ReturnType<typeof useShownDesign>
