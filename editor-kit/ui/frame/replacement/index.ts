export * from './replaceEntries'
export { useReplaceLibraryState } from './useReplaceLibraryState'
