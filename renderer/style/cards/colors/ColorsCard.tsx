import { useState } from 'react'
import { IkTextButton } from 'renderer/inspector-kit'
import { colorUseOf, surfaceGraphics, uniqueId } from '../../document'
import { GraphicsList } from '../../inspectors/graphics/GraphicsList'
import type { CardInputs } from '../CardInputs'
import { ColorDetails } from './ColorDetails'
import { ColorTiers } from './ColorTiers'
import './colors-card.css'

const newColor = { name: 'New color', hex: '#C8B8A8' }

/** The ramp that the host gives it, unless there is one of that name. */
const newRamp = 'new-color'

/** The colours of a style: how much of each a design uses, what is to be said of the selected one, and what is made of them. */
export function ColorsCard(inputs: CardInputs) {
  const { canvas, scheme, busy, onEdit } = inputs
  const families = colorUseOf(canvas, scheme)
  const [selectedId, select] = useState<string | null>(null)
  const selected = families.find(({ id, colors }) => id === selectedId || colors.includes(selectedId ?? ''))
  const graphics = surfaceGraphics(canvas)
  return (
    <div className="style-colors-card">
      <div className="style-card-toolbar ik">
        <span>{scheme === 'light' ? 'Light theme' : 'Dark theme'}</span>
        <IkTextButton
          icon="Plus"
          disabled={busy}
          onClick={() => {
            const ramps = canvas.swatches.map(({ ramp }) => ramp)
            select(uniqueId(ramps, newRamp))
            onEdit({ op: 'colorAdd', ...newColor })
          }}
        >
          Add color
        </IkTextButton>
      </div>
      <ColorTiers {...inputs} families={families} selected={selected} onSelect={select} />
      {selected && <ColorDetails key={selected.id} {...inputs} family={selected} />}
      {graphics.length > 0 && (
        <section className="style-color-graphics">
          <div className="style-card-toolbar">
            <h3>Gradients & textures</h3>
          </div>
          <GraphicsList {...inputs} graphics={graphics} />
        </section>
      )}
    </div>
  )
}
