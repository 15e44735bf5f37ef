/*
 * Keeps the state of one colour family's drag between tiers and hands out event props for both
 * ends: one set for the dragged family, one for the tier it may land on. Starting records the id,
 * hovering marks the tier, and a drop or the end of the drag clears both. The drop handler goes by
 * the recorded id, not by the transferred data.
 */
import { type DragEvent, useState } from 'react'
import type { ColorTier } from 'renderer/bridge'

const dragType = 'application/x-brisel-color'

interface FamilyDrag {
  readonly onStart: () => void
  readonly onDrop: (familyId: string, tier: ColorTier) => void
}

/** Colour families that are dragged from tier to tier: what is under way, and the handlers of both. */
export function useFamilyDrag({ onStart, onDrop }: FamilyDrag) {
  const [dragged, setDragged] = useState<string | null>(null)
  const [over, setOver] = useState<ColorTier | null>(null)
  const end = () => {
    setDragged(null)
    setOver(null)
  }
  return {
    dragged,
    over,
    ofFamily: (id: string) => ({
      onDragStart({ dataTransfer }: DragEvent) {
        dataTransfer.setData(dragType, id)
        dataTransfer.effectAllowed = 'move'
        onStart()
        setDragged(id)
      },
      onDragEnd: end,
    }),
    ofTier: (tier: ColorTier) => ({
      onDragOver(event: DragEvent) {
        if (!dragged) return
        event.preventDefault()
        setOver(tier)
      },
      onDragLeave({ currentTarget, relatedTarget }: DragEvent) {
        // Moving onto a child of the tier fires dragleave too, so only a real exit clears the
        // mark.
        if (!(relatedTarget instanceof Node && currentTarget.contains(relatedTarget)))
          setOver((current) => (current === tier ? null : current))
      },
      onDrop(event: DragEvent) {
        event.preventDefault()
        end()
        if (dragged) onDrop(dragged, tier)
      },
    }),
  }
}
