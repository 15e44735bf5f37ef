import {
  type CSSProperties,
  createContext,
  type ReactNode,
  type Ref,
  useContext,
  useLayoutEffect,
  useMemo,
  useState,
} from 'react'
import { mergeRefs } from '../react/mergeRefs'
import { useBoundingRect } from '../react/useBoundingRect'

export interface ContainerSize {
  readonly width: number
  readonly height: number
}

const unmeasured: ContainerSize = { width: 0, height: 0 }

export const ContainerSizeContext = createContext<Readonly<Record<string, ContainerSize>>>({ default: unmeasured })

interface ContainerSizeProviderProps {
  readonly containerName?: string
  readonly className?: string
  readonly children?: ReactNode
  readonly ref?: Ref<HTMLDivElement>
}

/** A box whose size the parts inside can go by: as a value, and in their styles. */
export function ContainerSizeProvider({ containerName, className, children, ref }: ContainerSizeProviderProps) {
  const [element, setElement] = useState<HTMLDivElement | null>(null)
  const boxRef = useMemo(() => mergeRefs(setElement, ref), [ref])
  const around = useContext(ContainerSizeContext)
  const measured = useBoundingRect(element)
  // Known before the first picture, so that nothing is drawn for a small editor first.
  const [initial, setInitial] = useState<DOMRect>()
  useLayoutEffect(() => setInitial(element?.getBoundingClientRect()), [element])
  const { width, height } = measured ?? initial ?? unmeasured

  const sizes = useMemo(
    () => ({ ...around, [containerName ?? 'default']: { width, height } }),
    [around, containerName, width, height],
  )
  const variable = `--ozm_internal-containerquery-${containerName ? `${containerName}-` : ''}`
  return (
    <div
      ref={boxRef}
      className={className}
      style={{ [`${variable}width`]: `${width}px`, [`${variable}height`]: `${height}px` } as CSSProperties}
    >
      <ContainerSizeContext value={sizes}>{children}</ContainerSizeContext>
    </div>
  )
}

/** The size of a named container around, or else of the nearest without a name. */
export function useContainerSize(name = 'default'): ContainerSize {
  const sizes = useContext(ContainerSizeContext)
  return sizes[name] ?? sizes.default
}
