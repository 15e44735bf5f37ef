export { Field, type FieldProps } from './Field'
export { FieldContext, type FieldIds, useFieldIds } from './FieldContext'
export {
  type CommitMode,
  executeFieldRequests,
  type FieldOwner,
  type FieldRequest,
  type OwnerAnswer,
} from './fieldRequests'
export { GenericLabel, type GenericLabelProps } from './GenericLabel'
export { guardHistoryInput } from './guardHistoryInput'
export { useFieldCommitShortcuts } from './useFieldCommitShortcuts'
export { type FieldMachine, useFieldMachine } from './useFieldMachine'
export { useMachineSelector } from './useMachineSelector'
export { usePlainInputClass } from './usePlainInputClass'
export {
  checkOwnerAnswer,
  type LateWriteAnswer,
  type WriteAnswer,
  writeToOwner,
  writeToSlowOwner,
} from './writeToOwner'
