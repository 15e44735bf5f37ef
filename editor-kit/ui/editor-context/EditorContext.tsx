/*
 * Hands an editor's objects down to its interface through React contexts. The provider takes one
 * value and also offers the facade's engine in a context of its own; the hooks read the value and
 * throw where their part of it is missing, so callers get no null.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import { createContext, type ReactNode, useContext } from 'react'
import type { EditorObject } from './EditorObject'
import type { EngineFacade } from './EngineFacade'

export interface EditorContextValue {
  readonly trelvo: EditorObject | null
  readonly facade: EngineFacade | null
  /** The element inside which the whole interface of this editor is drawn. */
  readonly container: HTMLElement | null
}

/** The engine that interface parts read while they render; see `withEngine`. */
export const EngineContext = createContext<TrelvoEngine | null>(null)

export const EditorContext = createContext<EditorContextValue | null>(null)

export function EngineProvider({ engine, children }: { engine: TrelvoEngine; children?: ReactNode }) {
  return <EngineContext value={engine}>{children}</EngineContext>
}

export function EditorContextProvider({ context, children }: { context: EditorContextValue; children?: ReactNode }) {
  const editor = <EditorContext value={context}>{children}</EditorContext>
  // Until there is a facade, no engine is provided here, and readers of `EngineContext` get an
  // outer one or null.
  const engine = context.facade?.engine
  return engine ? <EngineProvider engine={engine}>{editor}</EngineProvider> : editor
}

export function useEditorSDK(): EditorObject {
  return present(useContext(EditorContext)?.trelvo, 'Trelvo instance')
}

export function useEngineFacade(): EngineFacade {
  return present(useContext(EditorContext)?.facade, 'engine facade')
}

/**
 * Goes through the facade, so an `EngineProvider` alone isn't enough for it.
 */
export const useEditorEngine = (): TrelvoEngine => useEngineFacade().engine

export function useEditorContainer(): HTMLElement {
  return present(useContext(EditorContext)?.container, 'editor container')
}

/**
 * Throws both without a provider and when the provider's value still holds null.
 */
function present<Value>(value: Value | null | undefined, name: string): Value {
  if (!value) throw new Error(`Context with ${name} not initialized`)
  return value
}
