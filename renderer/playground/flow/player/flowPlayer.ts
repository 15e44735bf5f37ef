/*
 * Decides which step of a run is shown and whether it plays on. The reducer is pure: state, action
 * and the current steps go in, and the next state comes out. Jumps, requested changes and rebuilt
 * lists all find their place by phase, as an index means nothing in another list.
 */
import { type FlowPhase, flowPhases, type PreviewStep } from '../steps/PreviewStep'

export interface PlayerState {
  readonly index: number
  readonly playing: boolean
}

export type PlayerAction =
  | { readonly type: 'play' | 'pause' | 'next' | 'back' | 'tick' | 'approve' | 'requestChanges' }
  /** The steps are others than before. */
  | { readonly type: 'rebuild'; readonly previous: readonly PreviewStep[] }
  | { readonly type: 'jump'; readonly phase: FlowPhase }

export const tickInterval = 1800

export const hasApproval = (step: PreviewStep | undefined): boolean => !!step?.screen.approval

/** The first step of a phase, or of the next one that the flow has. */
function stepIndexOfPhase(steps: readonly PreviewStep[], phase: FlowPhase | undefined): number {
  if (!phase) return 0
  const first = steps.findIndex((step) => step.phase === phase)
  if (first >= 0) return first
  // The flow lacks this phase, so the first step of a phase that stands later in `flowPhases` is
  // taken, and failing that the last step.
  const place = flowPhases.indexOf(phase)
  const later = steps.findIndex((step) => flowPhases.indexOf(step.phase) > place)
  return later >= 0 ? later : Math.max(0, steps.length - 1)
}

/** Plays the steps like a film that waits wherever the person has to approve something. */
export function flowPlayerReducer(
  state: PlayerState,
  action: PlayerAction,
  steps: readonly PreviewStep[],
): PlayerState {
  const last = Math.max(0, steps.length - 1)
  const index = Math.min(state.index, last)
  // The very same object unless the index had to be pulled into range, so a comparison by identity
  // sees no change.
  const stay = index === state.index ? state : { ...state, index }
  const isAsking = hasApproval(steps[index])
  switch (action.type) {
    case 'play':
      return { index: index >= last ? 0 : index, playing: true }
    case 'pause':
      return { index, playing: false }
    case 'next':
      // Passes an approval too, and keeps playing if it was.
      return { ...state, index: Math.min(index + 1, last) }
    case 'back':
      return { index: Math.max(index - 1, 0), playing: false }
    case 'tick':
      // `playing` stays true during an approval, so the ticks carry on once it is given.
      if (!state.playing || isAsking) return stay
      return index >= last ? { index, playing: false } : { index: index + 1, playing: true }
    case 'approve':
      return isAsking ? { ...state, index: Math.min(index + 1, last) } : stay
    case 'requestChanges':
      if (!isAsking || index === 0) return stay
      // With a review at 3 and steps 1 and 2 sharing a phase, this goes back to 1.
      return { index: stepIndexOfPhase(steps, steps[index - 1]?.phase), playing: true }
    case 'rebuild':
      // Looked up in the old list, where the index still belongs; no step there leads to 0.
      return { ...state, index: stepIndexOfPhase(steps, action.previous[state.index]?.phase) }
    case 'jump':
      return { index: stepIndexOfPhase(steps, action.phase), playing: false }
  }
}

interface PhaseState {
  readonly phase: FlowPhase
  readonly state: 'upcoming' | 'current' | 'done'
  readonly previewOnly: boolean
}

export function phaseStates(steps: readonly PreviewStep[], index: number): readonly PhaseState[] {
  // A set keeps the order in which the phases first appear.
  const phases = [...new Set(steps.map(({ phase }) => phase))]
  return phases.map((phase) => {
    const isDone = steps.slice(0, index).some((step) => step.phase === phase)
    return {
      phase,
      state: steps[index]?.phase === phase ? 'current' : isDone ? 'done' : 'upcoming',
      previewOnly: steps.some((step) => step.phase === phase && step.previewOnly),
    }
  })
}
