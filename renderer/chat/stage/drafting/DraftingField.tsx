import { useDrawnElement } from 'basics/react'
import { useEffect } from 'react'
import '../creatingStatus.css'
import './DraftingField.css'
import { runDraftingField } from './runDraftingField'

/** Faint drafting marks that come and go behind whatever stands in the same box. */
export function DraftingField() {
  const canvas = useDrawnElement<HTMLCanvasElement>()
  useEffect(() => runDraftingField(canvas.current), [])
  return <canvas className="drafting-field" aria-hidden ref={canvas} />
}

/** The field with a heading, for a place that has nothing else to show yet. */
export function DraftingStatus({ title }: { readonly title: string }) {
  return (
    <>
      <DraftingField />
      <h2>
        <span className="activity-glimmer is-strong">{title}</span>
      </h2>
    </>
  )
}
