import { currentApp } from '#core/session/currentApp'
import { browserName, deviceKind, osName } from '#platform/device'
import { Qevsecureutil } from './Qevsecureutil'

/** Where the page runs, as the services are told. */
export const ChannelDescriptor = () => ({
  device: deviceKind(),
  os: osName(),
  appName: currentApp.name,
  browser: browserName(),
})

/** The descriptor as it travels in the header `Channel`. */
export const channelHeader = (): string => Qevsecureutil.makeDatahide(JSON.stringify(ChannelDescriptor()))
