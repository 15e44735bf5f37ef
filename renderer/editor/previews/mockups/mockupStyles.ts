import devices from './devices/devices.css?inline'
import social from './social/social.css?inline'
import stage from './stage/stage.css?inline'

/** As text: the mock-ups also stand inside shadow roots. */
export const mockupStyles = stage + social + devices
