import { messageOf } from 'basics/words'
import type { NativeEngine, ResolvedURI } from 'editor-kit/module'
import { unwrapResult } from '../frame/answers'

type DefaultResolver = (uri: string) => string

/** Says where a resource really lies. Exports carry its source text to another thread: it may use nothing outside itself. */
export type URIResolver = (uri: string, defaultURIResolver: DefaultResolver) => string
export type AsyncURIResolver = (uri: string, defaultURIResolver: DefaultResolver) => string | Promise<string>

/** What callers have set, as they gave it. Every API over the same engine answers the same function. */
const resolvers = new WeakMap<NativeEngine, URIResolver>()
const asyncResolvers = new WeakMap<NativeEngine, AsyncURIResolver>()

export const resolverOf = (engine: NativeEngine): URIResolver | null => resolvers.get(engine) ?? null
export const asyncResolverOf = (engine: NativeEngine): AsyncURIResolver | null => asyncResolvers.get(engine) ?? null

type Warn = (warning: string) => void

/** A resolver that fails never stops the engine: it loads the address unchanged. */
export function installResolver(
  engine: NativeEngine,
  resolver: URIResolver | null | undefined,
  defaultResolver: DefaultResolver,
  warn: Warn,
): void {
  forgetResolvers(engine)
  if (!resolver) {
    unwrapResult(engine.setURIResolver(null))
    return
  }
  resolvers.set(engine, resolver)
  const result = engine.setURIResolver((uri) => {
    try {
      const resolved: unknown = resolver(uri, defaultResolver)
      if (typeof resolved === 'string') return resolved
      warn(`URI resolver returned no string for "${uri}"; the engine loads the URI unchanged`)
    } catch (error) {
      warn(`URI resolver failed for "${uri}": ${messageOf(error)}; the engine loads the URI unchanged`)
    }
    return uri
  })
  unwrapResult(result)
}

export function installAsyncResolver(
  engine: NativeEngine,
  resolver: AsyncURIResolver | null | undefined,
  defaultResolver: DefaultResolver,
  warn: Warn,
): void {
  forgetResolvers(engine)
  if (!resolver) {
    unwrapResult(engine.setURIResolverAsync(null))
    return
  }
  asyncResolvers.set(engine, resolver)
  const fail = (uri: string, error: unknown): ResolvedURI => {
    warn(`URI resolver failed for "${uri}": ${messageOf(error)}`)
    return { error: messageOf(error) }
  }
  const result = engine.setURIResolverAsync((uri) => {
    try {
      const resolved = resolver(uri, defaultResolver)
      return resolved instanceof Promise ? resolved.catch((error: unknown) => fail(uri, error)) : resolved
    } catch (error) {
      return fail(uri, error)
    }
  })
  unwrapResult(result)
}

function forgetResolvers(engine: NativeEngine): void {
  resolvers.delete(engine)
  asyncResolvers.delete(engine)
}
