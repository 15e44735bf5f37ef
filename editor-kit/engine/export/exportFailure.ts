/*
 * Turns engine errors into plain records and back, since cloning between threads would lose their
 * class; other errors pass through unchanged.
 */
import { EngineError, isEngineError } from 'editor-kit/api'
import type { ExportFailure } from './messages'

export function serializeExportError(error: unknown): ExportFailure {
  return isEngineError(error) ? { engineError: error.toRecord() } : { error }
}

export function reviveExportError(failure: ExportFailure): unknown {
  return 'engineError' in failure ? new EngineError(failure.engineError) : failure.error
}
