import { type ReactNode, Suspense, use, useState } from 'react'
import { hostMissingMessage } from 'renderer/bridge'
import { RegionErrorBoundary } from 'renderer/interface'
import { useStudio } from '../studio/StudioContext'

/** Code that the first view does without. */
export interface LaterCode<Module> {
  /** There once it has been fetched, so that a view of it shows without a gap. */
  readonly loaded: Module | undefined
  fetch(): Promise<Module>
}

/** Fetched once, and again after that failed. */
export function laterCode<Module>(load: () => Promise<Module>): LaterCode<Module> {
  let loaded: Module | undefined
  let loading: Promise<Module> | undefined
  return {
    get loaded() {
      return loaded
    },
    fetch() {
      loading ??= load().then(
        (module) => {
          loaded = module
          return module
        },
        () => {
          loading = undefined
          throw new Error(hostMissingMessage)
        },
      )
      return loading
    },
  }
}

interface Properties<Module> {
  readonly code: LaterCode<Module>
  /** Completes "… could not be shown". */
  readonly name: string
  readonly children: (module: Module) => ReactNode
}

/** A view whose code comes later. */
export function Later<Module>({ name, ...view }: Properties<Module>) {
  const { opening } = useStudio()
  return (
    <RegionErrorBoundary name={name} back={{ label: 'Back to home', go: () => opening.showView('Create') }}>
      <Fetching {...view} />
    </RegionErrorBoundary>
  )
}

function Fetching<Module>({ code, children }: Omit<Properties<Module>, 'name'>) {
  // Held here, since what waits for it keeps no state.
  const [fetched] = useState(() =>
    code.loaded ? { module: code.loaded } : code.fetch().then((module) => ({ module })),
  )
  return (
    <Suspense>
      <Fetched fetched={fetched}>{children}</Fetched>
    </Suspense>
  )
}

interface FetchedProperties<Module> extends Pick<Properties<Module>, 'children'> {
  readonly fetched: { readonly module: Module } | Promise<{ readonly module: Module }>
}

function Fetched<Module>({ fetched, children }: FetchedProperties<Module>) {
  const { module } = fetched instanceof Promise ? use(fetched) : fetched
  return children(module)
}
