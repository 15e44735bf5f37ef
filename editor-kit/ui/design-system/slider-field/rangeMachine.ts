import { setup } from 'xstate'

/** A value that a drag sticks to once it has reached it, for as long as it stays near. */
export interface SliderSnap {
  readonly to: number
  readonly within: number
}

export type RangeEvent =
  | { readonly type: 'pointer.pressed' | 'pointer.released' | 'key.pressed' | 'key.released' | 'focus.left' }
  | { readonly type: 'range.moved'; readonly value: number; readonly snap: SliderSnap | undefined }

export type RangeRequest = { readonly type: 'write'; readonly value: number } | { readonly type: 'changeEnd' }

interface RangeDrag {
  /** The keyboard steps across the value; only a pointer is held there. */
  readonly snapArmed: boolean
  readonly snapped: boolean
  readonly previous: number | undefined
}

/** Where a drag gets to: the value, and whether that is the one it sticks to. */
export function moveRange({ snapArmed, snapped, previous }: RangeDrag, moved: number, snap: SliderSnap | undefined) {
  const value = Math.fround(moved)
  const isNear = snapArmed && snap !== undefined && Math.abs(value - snap.to) < snap.within
  const isCrossing = isNear && previous !== undefined && (value - snap.to) * (previous - snap.to) <= 0
  const sticks = isNear && (snapped || isCrossing)
  return { drag: { snapArmed: true, snapped: sticks, previous: value }, value: sticks ? snap.to : value }
}

const { createMachine, assign, emit, enqueueActions } = setup({
  types: { context: {} as RangeDrag, events: {} as RangeEvent, emitted: {} as RangeRequest },
})

const disarmSnap = assign({ snapArmed: false })
const endChange = emit({ type: 'changeEnd' })
const write = enqueueActions(({ context, event, enqueue }) => {
  if (event.type !== 'range.moved') return
  const { drag, value } = moveRange(context, event.value, event.snap)
  enqueue.assign(drag)
  enqueue.emit({ type: 'write', value })
})

/** Turns what happens to a range input into writes, and tells when those that belong together are over. */
export const rangeMachine = createMachine({
  id: 'range',
  context: { snapArmed: true, snapped: false, previous: undefined },
  initial: 'idle',
  on: {
    'pointer.pressed': '.dragged',
    'key.pressed': { target: '.stepped', actions: disarmSnap },
    'focus.left': '.idle',
  },
  states: {
    idle: { on: { 'range.moved': { actions: [disarmSnap, write, endChange] } } },
    dragged: {
      on: {
        'range.moved': { actions: write },
        'pointer.released': { target: 'idle', actions: endChange },
        // Whoever holds Shift for a while still makes one change.
        'key.pressed': {},
      },
    },
    stepped: {
      on: {
        'range.moved': { actions: write },
        'key.released': { target: 'idle', actions: endChange },
      },
    },
  },
})
