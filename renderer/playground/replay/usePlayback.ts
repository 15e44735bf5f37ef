import type { SetupId } from 'configurations'
import { useEffect, useEffectEvent, useState } from 'react'
import type { DesignMode } from 'renderer/bridge'
import type { FlowDrafts } from '../drafts/useFlowDrafts'
import { useFlowPlayer } from '../flow/player/useFlowPlayer'
import { useFlowSteps } from './useFlowSteps'
import type { ShownDesign } from './useShownDesign'

/** The shown design's replay, as it plays in a setup's editor while somebody looks. */
export function usePlayback(shown: ShownDesign, drafts: FlowDrafts, setup: SetupId, isSeen: boolean) {
  const { replay, replayId, view, openReplay } = shown
  const [mode, setMode] = useState<DesignMode>('manual')
  const [pendingStep, setPendingStep] = useState<number>()
  const { playerSteps, viewerSteps, marks } = useFlowSteps(drafts, setup, replay, mode)
  const player = useFlowPlayer(playerSteps, replayId, isSeen)

  // The editor of the replay's own setup may still be on its way.
  const canJump = view === 'replay' && playerSteps.length > 0 && (replay?.setup ?? setup) === setup
  const stopAt = useEffectEvent(player.stopAt)
  useEffect(() => {
    if (pendingStep === undefined || !canJump) return
    stopAt(pendingStep)
    setPendingStep(undefined)
  }, [pendingStep, canJump])

  return {
    player,
    mode,
    setMode,
    viewerSteps,
    marks,
    openAt(step: number) {
      setPendingStep(step)
      openReplay()
    },
  }
}
