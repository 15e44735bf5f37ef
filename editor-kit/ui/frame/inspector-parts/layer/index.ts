export { BlendModeSelect } from './BlendModeSelect'
export { OpacityRow } from './OpacityRow'
