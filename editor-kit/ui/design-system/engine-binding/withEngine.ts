import type { TrelvoEngine } from 'editor-kit/engine'
import { EngineContext } from 'editor-kit/ui/editor-context'
import { type ReactNode, useContext, useState } from 'react'
import { useEngineSelector } from './useEngineSelector'

interface WithEngineOptions {
  readonly debugName?: string
  /** A hook that gives another engine than the context's. */
  readonly useEngine?: () => TrelvoEngine | null | undefined
}

/**
 * Makes a render function a component that follows every engine value it reads: it renders again when one of them changes, and
 * at no other change of the engine.
 */
export function withEngine<Props extends object>(
  render: (props: Props & { engine: TrelvoEngine | undefined }, ...others: never[]) => ReactNode,
  { debugName, useEngine = useNoEngine }: WithEngineOptions = {},
) {
  let instances = 0
  const nameInstance = () => debugName && `${debugName}${instances++}`

  const EngineBound = (props: Omit<Props, 'engine'> & { engine?: TrelvoEngine }, ...others: never[]): ReactNode =>
    useTrackedRender(
      useEngine,
      props.engine,
      (engine) => render({ ...props, engine } as unknown as Props & { engine: TrelvoEngine | undefined }, ...others),
      nameInstance,
    )
  const { displayName, name } = render as { displayName?: string; name: string }
  EngineBound.displayName = `withEngine(${displayName ?? name})`
  return EngineBound
}

const useNoEngine = () => undefined
const isSame = (next: unknown, kept: unknown) => next === kept

function useTrackedRender(
  useEngine: NonNullable<WithEngineOptions['useEngine']>,
  given: TrelvoEngine | undefined,
  render: (engine: TrelvoEngine | undefined) => ReactNode,
  nameInstance: () => string | undefined,
): ReactNode {
  const own = useEngine()
  const fromContext = useContext(EngineContext)
  const [debugName] = useState(nameInstance)
  return useEngineSelector(own ?? given ?? fromContext ?? undefined, render, { debugName, equals: isSame }) ?? null
}
