export { Button, type ButtonProps } from './Button'
export { PlainToggleButton } from './PlainToggleButton'
