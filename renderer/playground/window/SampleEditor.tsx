import { configForSetup, type EditorConfig, type SafeZoneSettings, type SetupId, type ThemeName } from 'configurations'
import { placementFits, resolvedPlacements } from 'configurations/placements'
import { configFormats } from 'configurations/purposes'
import { useMemo } from 'react'
import { editorCode } from 'renderer/editor'
import { EditorErrorBoundary, Later } from 'renderer/interface'

/** What was switched on and off in the sample editors of this window. */
export type SampleZones = Partial<Readonly<Record<SetupId, SafeZoneSettings>>>

interface Properties {
  readonly setup: SetupId
  readonly zones: SampleZones
  readonly onZones: (zones: SampleZones) => void
  readonly theme: ThemeName
  readonly showOutsidePage: boolean
  readonly covered: boolean
  readonly firstPageOnly: boolean
  readonly onError: (message: string) => void
}

/** The editor of a setup with sample pages, which nobody stores. */
export function SampleEditor({ setup, zones, onZones, ...shown }: Properties) {
  const config = useMemo(() => configForSetup(setup), [setup])
  const firstZones = useMemo(() => sampleSafeZones(config), [config])
  return (
    <Later code={editorCode} name="the editor" meanwhile={<Preparing />}>
      {({ EditorSurface }) => (
        <EditorErrorBoundary resetKey={setup}>
          <EditorSurface
            {...shown}
            config={config}
            safeZones={zones[setup] ?? firstZones}
            onSafeZones={(changed) => onZones({ ...zones, [setup]: changed })}
            sample
            anyPlacement
          />
        </EditorErrorBoundary>
      )}
    </Later>
  )
}

/** A whole editor is fetched first, and the rest of the window can be used meanwhile. */
const Preparing = () => (
  <p role="status" className="sample-editor-note">
    <span className="activity-glimmer">Preparing your canvas…</span>
  </p>
)

/** The first place with zones that the setup's pages fit, so that there is something to switch on. */
function sampleSafeZones(config: EditorConfig): SafeZoneSettings | undefined {
  const sizes = configFormats(config)
  const placement = resolvedPlacements.find(
    ({ zones, ...each }) => zones.length > 0 && sizes.some((size) => placementFits(each, size)),
  )
  return placement && { placements: [placement.id], show: false }
}
