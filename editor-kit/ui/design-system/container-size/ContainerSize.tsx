import { type CSSProperties, createContext, type ReactNode, type Ref, useContext, useMemo, useState } from 'react'
import { mergeRefs } from '../react/mergeRefs'
import { useBoundingRect } from '../react/useBoundingRect'

interface ContainerSize {
  readonly width: number
  readonly height: number
}

const unmeasured: ContainerSize = { width: 0, height: 0 }

interface NamedSizes {
  readonly default: ContainerSize
  readonly [name: string]: ContainerSize
}

export const ContainerSizeContext = createContext<NamedSizes>({ default: unmeasured })

interface MeasuredBox {
  readonly element: HTMLDivElement
  readonly initial: ContainerSize
}

interface ContainerSizeProviderProps {
  readonly containerName?: string
  readonly className?: string
  readonly inert?: boolean
  readonly children?: ReactNode
  readonly ref?: Ref<HTMLDivElement>
}

/**
 * A box whose size the parts inside can go by: as a value, and in their styles. They come when it has been measured, which is
 * before the browser draws, so that none is made for a small editor first.
 */
export function ContainerSizeProvider({ containerName, className, inert, children, ref }: ContainerSizeProviderProps) {
  const [box, setBox] = useState<MeasuredBox>()
  const boxRef = useMemo(
    () =>
      mergeRefs<HTMLDivElement>((element) => {
        if (element) setBox({ element, initial: element.getBoundingClientRect() })
      }, ref),
    [ref],
  )
  const around = useContext(ContainerSizeContext)
  const { width, height } = useBoundingRect(box?.element) ?? box?.initial ?? unmeasured

  const sizes = useMemo(
    () => ({ ...around, [containerName ?? 'default']: { width, height } }),
    [around, containerName, width, height],
  )
  const variable = `--ozm_internal-containerquery-${containerName ? `${containerName}-` : ''}`
  return (
    <div
      ref={boxRef}
      className={className}
      inert={inert}
      style={{ [`${variable}width`]: `${width}px`, [`${variable}height`]: `${height}px` } as CSSProperties}
    >
      {box && <ContainerSizeContext value={sizes}>{children}</ContainerSizeContext>}
    </div>
  )
}

/** The size of a named container around, or else of the nearest without a name. */
export function useContainerSize(name = 'default'): ContainerSize {
  const sizes = useContext(ContainerSizeContext)
  return sizes[name] ?? sizes.default
}
