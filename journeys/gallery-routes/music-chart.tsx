export { MusicChartScreen as default } from '@/modules/dev/components/music-chart-screen';
