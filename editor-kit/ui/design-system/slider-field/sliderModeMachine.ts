import { setup } from 'xstate'

export type SliderModeEvent = { readonly type: 'number.opened' | 'number.closed' | 'toggle.pressed' }
export type SliderModeRequest = { readonly type: 'focusNumber' | 'focusRange' | 'endEdit' }

const { createMachine, emit } = setup({
  types: { events: {} as SliderModeEvent, emitted: {} as SliderModeRequest },
})

const toNumber = { target: 'number', actions: emit({ type: 'focusNumber' }) } as const
const toRange = { target: 'range', actions: [emit({ type: 'focusRange' }), emit({ type: 'endEdit' })] } as const

/** Whether a slider is dragged or typed into. */
export const sliderModeMachine = createMachine({
  id: 'sliderMode',
  initial: 'range',
  states: {
    range: { on: { 'number.opened': toNumber, 'toggle.pressed': toNumber } },
    number: { on: { 'number.closed': toRange, 'toggle.pressed': toRange } },
  },
})
