import { InspectorSection } from 'editor-kit/ui/frame'
import { type ComponentType, createContext, useContext } from 'react'

/**
 * What the block inspector shows of folders that stand beside this one and that it doesn't know: whoever mounts it hands them in.
 * A section without them is left out.
 */
export interface InspectorNeighbours {
  /** Shown while nothing is selected. */
  readonly DocumentSettings?: ComponentType
  readonly PageResizeControl?: ComponentType
  readonly GridsAndGuidesControl?: ComponentType
}

export const InspectorNeighboursContext = createContext<InspectorNeighbours>({})

export function Neighbour({ name }: { readonly name: keyof InspectorNeighbours }) {
  const Part = useContext(InspectorNeighboursContext)[name]
  return Part && <Part />
}

/** A section with a single part of a neighbour. */
export function NeighbourSection({
  name,
  title,
}: {
  readonly name: keyof InspectorNeighbours
  readonly title?: string
}) {
  const Part = useContext(InspectorNeighboursContext)[name]
  return (
    Part && (
      <InspectorSection title={title}>
        <Part />
      </InspectorSection>
    )
  )
}
