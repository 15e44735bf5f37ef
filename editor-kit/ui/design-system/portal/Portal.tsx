/*
 * Lets content written anywhere in the tree appear inside another element. The provider keeps a
 * map from layer names to elements, containers enter their div in it, and portals look theirs up.
 * As the map is state, a portal drawn before its container shows nothing at first and appears once
 * the container has registered.
 */
import {
  createContext,
  type ReactNode,
  type Ref,
  useCallback,
  useContext,
  useLayoutEffect,
  useMemo,
  useState,
} from 'react'
import { createPortal } from 'react-dom'
import { mergeRefs } from '../react/mergeRefs'

interface PortalLayers {
  readonly portals: ReadonlyMap<string, Element>
  /** Makes the element a layer's container, and answers how to take it away again. */
  addPortal(layer: string, element: Element): () => void
}

const PortalContext = createContext<PortalLayers>({
  portals: new Map(),
  // Without a provider, a container fails when it registers, while a portal finds the empty map
  // and draws nothing.
  addPortal() {
    throw new Error('Not portal provider has been found')
  },
})

interface PortalProps {
  readonly layer?: string
  readonly children?: ReactNode
}

/** Draws its children in a layer's container, wherever in the editor that stands. */
export function Portal({ layer = 'default', children }: PortalProps) {
  const container = useContext(PortalContext).portals.get(layer)
  return container ? createPortal(children, container) : null
}

Portal.Provider = function PortalProvider({ children }: { readonly children?: ReactNode }) {
  const [portals, setPortals] = useState<ReadonlyMap<string, Element>>(new Map())
  // Copies the map, since changing it in place would redraw nothing. Entry and removal go by the
  // name alone, so this relies on one container per layer.
  const addPortal = useCallback((layer: string, element: Element) => {
    setPortals((current) => new Map(current).set(layer, element))
    return () => setPortals((current) => new Map([...current].filter(([name]) => name !== layer)))
  }, [])
  const layers = useMemo(() => ({ portals, addPortal }), [portals, addPortal])
  return <PortalContext value={layers}>{children}</PortalContext>
}

Portal.Container = function PortalContainer({
  layer = 'default',
  children,
  className,
  ref,
}: PortalProps & { readonly className?: string; readonly ref?: Ref<HTMLElement> }) {
  const { addPortal } = useContext(PortalContext)
  const [element, setElement] = useState<Element | null>(null)
  // The function that addPortal returns is the cleanup, so a changed layer name is taken out
  // before the new one is entered.
  useLayoutEffect(() => (element ? addPortal(layer, element) : undefined), [element, layer, addPortal])
  // A new callback on each drawing would make React detach and attach the element every time, and
  // each time set the state again.
  const refs = useMemo(() => mergeRefs<HTMLElement>(setElement, ref), [ref])
  return (
    <>
      {children}
      <div id={`ozm-portal-container_${layer}`} className={className} ref={refs} />
    </>
  )
}

/** The layer of what floats over everything else: popovers, tooltips, menus, rings of the focus. */
export const OverlayPortal = ({ children }: { readonly children?: ReactNode }) => <Portal>{children}</Portal>

OverlayPortal.Container = ({ children }: { readonly children?: ReactNode }) => (
  <Portal.Container>{children}</Portal.Container>
)
