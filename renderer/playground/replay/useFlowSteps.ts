import type { SetupId } from 'configurations'
import { useCallback, useMemo } from 'react'
import type { DesignMode } from 'renderer/bridge'
import type { FlowDrafts } from '../drafts/useFlowDrafts'
import { buildPreviewSteps } from '../flow/steps/buildPreviewSteps'
import type { PreviewStep } from '../flow/steps/PreviewStep'
import { phaseMarks } from '../flow/steps/phaseMarks'
import { isVideoSetup, type LoadedReplay } from './useReplay'

const noSteps: readonly PreviewStep[] = []

/** A replay as it would look with the flow that is tried out: for the setup that is chosen, and for its own, with when it was. */
export function useFlowSteps(
  { of: draftOf }: FlowDrafts,
  setup: SetupId,
  replay: LoadedReplay | undefined,
  mode: DesignMode,
) {
  const stepsIn = useCallback(
    (flowSetup: SetupId) =>
      replay
        ? buildPreviewSteps(draftOf(flowSetup).flow, { ...replay, video: isVideoSetup(replay.setup) }, mode)
        : noSteps,
    [draftOf, replay, mode],
  )
  const ownSetup = replay?.setup ?? setup
  const playerSteps = useMemo(() => stepsIn(setup), [stepsIn, setup])
  const viewerSteps = useMemo(() => stepsIn(ownSetup), [stepsIn, ownSetup])
  const marks = useMemo(() => replay && phaseMarks(viewerSteps, replay.events), [viewerSteps, replay])
  return { playerSteps, viewerSteps, marks }
}
