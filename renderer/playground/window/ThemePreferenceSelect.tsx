/*
 * A controlled select that shows the theme it is given and hands the chosen value to the callback.
 * The cast there is unchecked, so the option values must stay members of ThemePreference.
 */
import type { ThemePreference } from 'renderer/bridge'

interface Properties {
  readonly theme: ThemePreference
  readonly onTheme: (theme: ThemePreference) => void
}

export const ThemePreferenceSelect = ({ theme, onTheme }: Properties) => (
  <label className="flow-setting">
    <span>Theme</span>
    <select
      className="field"
      aria-label="Playground theme"
      value={theme}
      onChange={({ target }) => onTheme(target.value as ThemePreference)}
    >
      <option value="system">System</option>
      <option value="light">Light</option>
      <option value="dark">Dark</option>
    </select>
  </label>
)
