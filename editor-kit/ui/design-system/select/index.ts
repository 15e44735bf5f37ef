export { Select } from './Select'
export type { PlainSelectProps } from './SelectBody'
