export { ExternalLink } from './ExternalLink'
export type { CampaignParameters } from './withCampaignParameters'
