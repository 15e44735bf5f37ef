export { Field } from './Field'
export { useFieldIds } from './FieldContext'
export {
  type CommitMode,
  executeFieldRequests,
  type FieldOwner,
  type FieldRequest,
  type OwnerAnswer,
} from './fieldRequests'
export { GenericLabel } from './GenericLabel'
export { guardHistoryInput } from './guardHistoryInput'
export { useFieldCommitShortcuts } from './useFieldCommitShortcuts'
export { useFieldMachine } from './useFieldMachine'
export { useMachineSelector } from './useMachineSelector'
export { usePlainInputClass } from './usePlainInputClass'
export { checkOwnerAnswer, type WriteAnswer, writeToOwner, writeToSlowOwner } from './writeToOwner'
