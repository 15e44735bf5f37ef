// Where the person finds every preference. The window hands in what the host has pushed, and passes on what is changed.

export { SettingsPage, type SettingsPageProperties } from './SettingsPage'
