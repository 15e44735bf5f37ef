import { type ReactNode, useEffect, useState } from 'react'
import { RegionErrorBoundary } from '../errors/RegionErrorBoundary'
import type { LaterCode } from './laterCode'

interface Properties<Module> {
  readonly code: LaterCode<Module>
  /** Completes "… could not be shown". */
  readonly name: string
  /** The view is the whole window. */
  readonly root?: boolean
  readonly children: (module: Module) => ReactNode
  /** Stands there until it has come. */
  readonly meanwhile?: ReactNode
}

/** A view whose code comes later. After an update it never comes to a window that was open before, which has to be reloaded. */
export const Later = <Module,>({ name, root, ...view }: Properties<Module>) => (
  <RegionErrorBoundary name={name} root={root} back={{ label: 'Reload the app', go: () => location.reload() }}>
    <Fetching {...view} />
  </RegionErrorBoundary>
)

/**
 * Shows the module as soon as it has come; a failure goes to the error boundary. `lazy` and `use` would hold it back for another
 * moment, lest something flickers.
 */
function Fetching<Module>({ code, children, meanwhile }: Omit<Properties<Module>, 'name' | 'root'>) {
  const [module, setModule] = useState(() => code.loaded)
  useEffect(() => {
    if (module) return
    code.fetch().then(
      (fetched) => setModule(() => fetched),
      (error) =>
        setModule(() => {
          throw error
        }),
    )
  }, [code, module])
  return module ? children(module) : meanwhile
}
