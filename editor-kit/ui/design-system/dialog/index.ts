export { Dialog, type DialogProps } from './Dialog'
export { type DialogProgress, dialogProgressProps } from './dialogProgressProps'
