import type { ReactNode } from 'react'
import { type LaterCode, RegionErrorBoundary, useLaterCode } from 'renderer/interface'
import { useStudio } from '../studio/StudioContext'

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
  const module = useLaterCode(code)
  return module && children(module)
}
