/*
 * Shows the theme and three switches from the stored preferences and sends each change as an
 * object with just that one field. Nothing is kept here, so a control shows its new value once
 * changed `preferences` come in.
 */
import type { Preferences, ThemePreference } from 'renderer/bridge'
import { Segmented } from '../parts/Segmented'
import { Group, Row, SwitchRow } from '../parts/SettingsParts'

/**
 * `InterestSettings` takes the same properties and awaits `onPreferences` to learn when its list
 * has settled.
 */
export interface PreferencesProperties {
  /**
   * Fields may be missing: `jobSound` and `showOutsidePage` then count as off, `liveCanvas` as on.
   * A stored false still holds there, because `??` replaces only null and undefined.
   */
  readonly preferences: Preferences
  /** Stores one change; the page shows it once the host has pushed it. Settled by then, or when that has failed. */
  readonly onPreferences: (change: Partial<Preferences>) => Promise<void>
}

/**
 * Buttons and arrow keys follow this order.
 */
const themes: readonly { readonly value: ThemePreference; readonly label: string }[] = [
  { value: 'system', label: 'System' },
  { value: 'light', label: 'Light' },
  { value: 'dark', label: 'Dark' },
]

/** How Brisel looks and sounds. */
export const GeneralSettings = ({ preferences, onPreferences }: PreferencesProperties) => (
  <Group>
    <Row title="Theme">
      <Segmented
        label="Theme"
        value={preferences.theme}
        options={themes}
        onChange={(theme) => onPreferences({ theme })}
      />
    </Row>
    <SwitchRow
      title="Sound when ready"
      description="Play a sound when a design or style is ready."
      checked={!!preferences.jobSound}
      onChange={(jobSound) => onPreferences({ jobSound })}
    />
    <SwitchRow
      title="Show content outside the page"
      description="In the editor, show what reaches past the page's edge."
      checked={!!preferences.showOutsidePage}
      onChange={(showOutsidePage) => onPreferences({ showOutsidePage })}
    />
    <SwitchRow
      title="Show the design while the agent works"
      description="See each change as it lands, instead of a progress screen until the design is handed over."
      checked={preferences.liveCanvas ?? true}
      onChange={(liveCanvas) => onPreferences({ liveCanvas })}
    />
  </Group>
)
