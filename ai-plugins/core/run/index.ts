/** Asking a provider once: the middlewares around it, made-up answers for trying things out, and how a run ends. */
export { composeMiddlewares } from './composeMiddlewares'
export { createProviderGenerate } from './createProviderGenerate'
export { isClosed } from './isClosed'
export { isAbortError, isAsyncIterable } from './outcomes'
export { untilAborted } from './untilAborted'
