/** Asking a provider once: the middlewares around it, made-up answers for trying things out, and how a run ends. */
export { type ComposedRun, composeMiddlewares } from './composeMiddlewares'
export { createProviderGenerate, type GenerateContext } from './createProviderGenerate'
export { dryRunMiddleware } from './dry-run/dryRunMiddleware'
export { isClosed } from './isClosed'
export { loggingMiddleware } from './loggingMiddleware'
export { isAbortError, isAsyncIterable, messageOf } from './outcomes'
export { untilAborted } from './untilAborted'
