export { ExternalLink, type ExternalLinkProps } from './ExternalLink'
export { type CampaignParameters, withCampaignParameters } from './withCampaignParameters'
