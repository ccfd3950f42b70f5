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
  /** How much the client reports about itself. */
  verbosity: 'debug' | 'info' | 'warn' | 'error';
  /** Per cent. */
  sessionSamplingRate: number;
  /** Per cent. */
  resourceTracingSamplingRate: number;
  /** Hosts of our own, whose requests are traced. */
  firstPartyHosts: readonly string[];
  serviceName: string;
  initialisation: 'sync' | 'async';
  nativeCrashReports: boolean;
};

type Attributes = { readonly [name: string]: unknown };

/** Hides what must not leave the phone. */
export type Mask = { text(text: string): string; fields(fields: object): object };

export type Monitoring = {
  log(level: 'info' | 'warn' | 'error', message: string, context: Attributes): void;
  /** A custom user action. */
  addAction(name: string, attributes?: Attributes): void;
  addError(
    message: string,
    source: 'network' | 'source' | 'custom',
    stack: string,
    attributes?: Attributes,
  ): void;
  addTiming(name: string): void;
  /** From now on part of every report. */
  addAttributes(attributes: Attributes): void;
  startView(key: string, name: string): void;
  stopView(key: string): void;
  startResource(key: string, method: string, url: string, attributes?: Attributes): void;
  /** Size in bytes, -1 when it isn't known. */
  stopResource(
    key: string,
    statusCode: number,
    size?: number,
    attributes?: Attributes,
    kind?: 'xhr' | 'image' | 'other',
  ): void;
  addFeatureFlagEvaluation(name: string, value: string | number | boolean): void;
  /** From now on every focused route is a view. */
  trackNavigation(container: NavigationContainerRef<ParamListBase> | null): void;
  /** The request link that reports GraphQL operations by their names. */
  createRequestLink(): ApolloLink;
  MonitoringProvider: ComponentType<{
    configuration: MonitoringConfiguration;
    /** For what the client reports by itself: the app's requests, and errors that nobody has caught. */
    mask: Mask;
    children?: ReactNode;
  }>;
};
