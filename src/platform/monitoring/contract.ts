import type { ApolloLink } from '@apollo/client';
import type { NavigationContainerRef, ParamListBase } from '@react-navigation/native';
import type { ComponentType, ReactNode } from 'react';

export type MonitoringConfiguration = {
  clientToken: string;
  environment: string;
  applicationId: string;
  trackInteractions: boolean;
  trackResources: boolean;
  trackErrors: boolean;
  /** How much the monitoring library logs about itself. */
  verbosity: 'debug' | 'info' | 'warn' | 'error';
  /** In per cent. */
  sessionSamplingRate: number;
  /** In per cent. */
  resourceTracingSamplingRate: number;
  /** Our own hosts, whose requests are traced. */
  firstPartyHosts: readonly string[];
  serviceName: string;
  initialisation: 'sync' | 'async';
  nativeCrashReports: boolean;
};

type Attributes = { readonly [name: string]: unknown };

/** Hides personal data before a report leaves the phone. */
export type Mask = { text(text: string): string; fields(fields: object): object };

export type Monitoring = {
  log(level: 'info' | 'warn' | 'error', message: string, context: Attributes): void;
  /** Any event, not only what the customer does. */
  addAction(name: string, attributes?: Attributes): void;
  addError(
    message: string,
    source: 'network' | 'source' | 'custom',
    stack: string,
    attributes?: Attributes,
  ): void;
  addTiming(name: string): void;
  /** Adds the attributes to all later reports. */
  addAttributes(attributes: Attributes): void;
  startView(key: string, name: string): void;
  stopView(key: string): void;
  startResource(key: string, method: string, url: string, attributes?: Attributes): void;
  /** `size` is in bytes; -1 if it isn't known. */
  stopResource(
    key: string,
    statusCode: number,
    size?: number,
    attributes?: Attributes,
    kind?: 'xhr' | 'image' | 'other',
  ): void;
  addFeatureFlagEvaluation(name: string, value: string | number | boolean): void;
  /** From now on, reports every focused route as a view. */
  trackNavigation(container: NavigationContainerRef<ParamListBase> | null): void;
  /** Creates an Apollo link that reports GraphQL operations by their names. */
  createRequestLink(): ApolloLink;
  MonitoringProvider: ComponentType<{
    configuration: MonitoringConfiguration;
    /** Masks what the library reports by itself: the app's requests and uncaught errors. */
    mask: Mask;
    children?: ReactNode;
  }>;
};
