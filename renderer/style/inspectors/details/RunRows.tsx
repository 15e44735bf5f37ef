/*
 * Renders one colour row for each run in the style's details and, while there are fewer than four,
 * a text field that adds another. A new name goes out as an edit with the default accent colour,
 * while a row's click asks the parent to open the colour choice for that name.
 */
import { IkAddField, IkGroup, useTypedEntry } from 'renderer/inspector-kit'
import { defaultDetailColour, PaintRow } from './detailRows'
import type { DetailRowsProps } from './TextDetailsInspector'

const maxRuns = 4

/** Colours that single words of the text can have, by their names. */
export function RunRows(props: DetailRowsProps) {
  const { canvas, style, busy, edit } = props
  const runs = style.details?.runs ?? []
  const { entry, type, end } = useTypedEntry(null, (typed) => {
    const name = typed.trim()
    // The name identifies a run, as React key and in the pick, so a blank or already listed name
    // adds nothing. Case counts: "New" and "new" are two runs.
    if (name && !runs.some((run) => run.name === name)) {
      edit({ run: { name, color: defaultDetailColour(canvas, 'accent') } })
    }
  })
  return (
    <IkGroup label="Run colors">
      {runs.map(({ name, color }) => (
        <PaintRow key={name} {...props} label={name} name={`${name} run`} paints={color} pick={{ part: 'run', name }} />
      ))}
      {runs.length < maxRuns && (
        <IkAddField
          label="Add a run color"
          placeholder="+ Add color"
          value={entry ?? ''}
          disabled={busy}
          onChange={type}
          onBlur={end}
          onKeyDown={(event) => event.key === 'Enter' && end()}
        />
      )}
    </IkGroup>
  )
}
