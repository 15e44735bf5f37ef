import { useState } from 'react'
import type { MilestonePeek, StepPlace } from './AgentViewer'
import type { MilestonePick, ViewerStep, ViewerTurn } from './messages/viewerMessages'

/** What somebody looks at in the agent viewer: a step, a turn, or a milestone. */
export function useViewerSelection() {
  const [step, setStep] = useState<ViewerStep>()
  const [turn, setTurn] = useState<ViewerTurn>()
  const [pick, setPick] = useState<MilestonePick>()
  const [peek, setPeek] = useState<MilestonePeek>()
  const [ask, setAsk] = useState<StepPlace>()
  return {
    step,
    turn,
    pick,
    peek,
    /** The step that the inspector wants to see. */
    ask,
    select: (turn: number, index: number) => setAsk({ turn, index }),
    clear() {
      setStep(undefined)
      setPick(undefined)
      setPeek(undefined)
    },
    onStep(chosen: ViewerStep | undefined) {
      setStep(chosen)
      if (chosen) setPick(undefined)
    },
    onTurn: setTurn,
    onPick: setPick,
    onPeek: setPeek,
  }
}

export type ViewerSelection = ReturnType<typeof useViewerSelection>
