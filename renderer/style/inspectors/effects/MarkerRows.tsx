/*
 * Chooses the stroke drawn behind the words and, where the effect has a size, its height, width
 * and offset. Moving a slider sends a preview through onPreviewHighlight, and only a commit
 * becomes an edit.
 */
import { IkRow, IkSlider } from 'renderer/inspector-kit'
import type { EffectRowsProps } from './EffectEditor'
import { EffectTile } from './EffectTile'

/**
 * The limits are percents, whereas the effect's size holds shares: a slider at 120 stands for 1.2.
 * Width and offset may go below zero.
 */
const markerSizes = [
  { field: 'height', label: 'Height', min: 20, max: 160 },
  { field: 'width', label: 'Width', min: -10, max: 60 },
  { field: 'offset', label: 'Offset', min: -30, max: 30 },
] as const

/** A stroke of a pen behind the words. */
export function MarkerRows({ canvas, effect, busy, edit, index, role, onPreviewHighlight }: EffectRowsProps) {
  const { size, strokeFile, strokeName } = effect
  // A preview carries the whole size with one field replaced, while a commit sends only that
  // field. With a stored height of 1, moving to 120 previews 1.2, and moving back to 100 sends
  // null to end the preview, as nothing differs any more.
  const preview = (field: (typeof markerSizes)[number]['field'], share: number) => {
    if (!size) return
    const next = { ...size, [field]: share }
    onPreviewHighlight?.(next[field] === size[field] ? null : { index, role, size: next })
  }
  // Stroke tiles are filled with the effect's own colour, else its first stop, else the
  // surrounding text colour. A custom mark without a name is shown by the last part of its file
  // path.
  return (
    <>
      <IkRow label="Stroke">
        <div className="ik-tiles style-stroke-tiles" role="radiogroup" aria-label="Stroke">
          {canvas.strokes.map(({ id, label, width, height, path }) => (
            <EffectTile
              key={id}
              label={label}
              checked={effect.stroke === id}
              disabled={busy}
              onPick={() => edit({ stroke: id })}
            >
              <svg viewBox={`0 0 ${width} ${height}`} preserveAspectRatio="none" aria-hidden="true">
                <path d={path} fill={effect.color ?? effect.stops?.[0] ?? 'currentColor'} />
              </svg>
            </EffectTile>
          ))}
        </div>
      </IkRow>
      {strokeFile && <p className="style-note">Custom mark: {strokeName ?? strokeFile.split('/').at(-1)}</p>}
      {size &&
        markerSizes.map(({ field, label, min, max }) => (
          <IkRow key={field} label={label}>
            <IkSlider
              label={label}
              value={Math.round(size[field] * 100)}
              min={min}
              max={max}
              unit="%"
              disabled={busy}
              onPreview={(percent) => preview(field, percent / 100)}
              onCommit={(percent) => edit({ size: { [field]: percent / 100 } })}
            />
          </IkRow>
        ))}
    </>
  )
}
