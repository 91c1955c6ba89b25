import { installNetworkEdge } from '@/platform/network';

installNetworkEdge();
