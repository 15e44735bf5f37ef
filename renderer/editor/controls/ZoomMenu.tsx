/*
 * Shows the current zoom as the label of a button, which opens a menu of zoom steps, presets and
 * the layout guides. The label follows the engine through `useFollowed`. A chosen entry closes the
 * menu first and then hands its action to `run`.
 */
import { useEffect, useState } from 'react'
import type { EditorController } from '../controller/EditorController'
import { ControlIcon } from './ControlIcon'
import { ControlMenu } from './ControlMenu'
import { useFollowed } from './useFollowed'

/**
 * In per cent. The action takes a factor, so 150 is passed on as 1.5.
 */
const zoomPresets = [25, 50, 75, 100, 150, 200]

/** As the person sees it: on a dense display the engine counts its finer pixels. */
const zoomLabel = (level: number | undefined): string =>
  level !== undefined && Number.isFinite(level) ? `${Math.round(level * 100)}%` : '—'

interface Properties {
  readonly controller: EditorController
  readonly disabled: boolean
  readonly fit: () => Promise<void>
  readonly run: (action: () => unknown) => void
}

export function ZoomMenu({ controller, disabled, fit, run }: Properties) {
  const { engine, trelvo } = controller
  const [isOpen, setOpen] = useState(false)
  // Without a scene the level isn't asked for and the label is a dash. At a pixel ratio of 2, an
  // engine level of 2 reads as 100%. As the value followed is the rounded text, a change too small
  // to alter it causes no new render.
  const label = useFollowed(engine.scene.onZoomLevelChanged, () =>
    zoomLabel(engine.scene.get() === null ? undefined : engine.scene.getZoomLevel() / devicePixelRatio),
  )
  // Otherwise a menu that was open when the controls were disabled would be back as soon as they
  // are enabled.
  useEffect(() => {
    if (disabled) setOpen(false)
  }, [disabled])
  // Read at render and only while the menu is open. Nothing follows this setting, but choosing an
  // entry closes the menu, so the next opening reads it afresh.
  const hasGrid = isOpen && engine.editor.getSetting('grid/enabled') === true
  // Without `checked` the entry is a plain one; `false` still makes it a checkbox, only unticked.
  const item = (name: string, action: () => unknown, checked?: boolean) => (
    <button
      key={name}
      type="button"
      {...(checked === undefined ? { role: 'menuitem' } : { role: 'menuitemcheckbox', 'aria-checked': checked })}
      onClick={() => {
        setOpen(false)
        run(action)
      }}
    >
      {name}
    </button>
  )
  return (
    <ControlMenu
      label="Zoom options"
      isOpen={isOpen && !disabled}
      onClose={() => setOpen(false)}
      button={
        <button
          type="button"
          aria-label="Zoom options"
          title="Zoom options"
          aria-haspopup="menu"
          aria-expanded={isOpen}
          disabled={disabled}
          onClick={() => setOpen(!isOpen)}
        >
          <span className="control-zoom">{label}</span>
          <ControlIcon name="more" />
        </button>
      }
    >
      {item('Zoom in', () => trelvo.actions.run('zoom.in'))}
      {item('Zoom out', () => trelvo.actions.run('zoom.out'))}
      {item('Fit artboards', fit)}
      <hr />
      <p>Now {label}</p>
      {zoomPresets.map((preset) => item(`${preset}%`, () => trelvo.actions.run('zoom.toLevel', preset / 100)))}
      <hr />
      {item('Layout guides', () => engine.editor.setSetting('grid/enabled', !hasGrid), hasGrid)}
    </ControlMenu>
  )
}
